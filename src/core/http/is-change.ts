import { HttpContext, HttpContextToken, type HttpRequest } from '@angular/common/http';

const CHANGING_METHODS = ['DELETE', 'PATCH', 'POST', 'PUT'];
const ONLY_READS = new HttpContextToken(() => false);

/** For a question that is too long for an address: it goes by POST and changes nothing. */
export const readByPost = (): HttpContext => new HttpContext().set(ONLY_READS, true);

/** Whether the request is to change something: whoever has sent it must hear that it hasn't. */
export function isChange({ context, method }: HttpRequest<unknown>): boolean {
  return CHANGING_METHODS.includes(method) && !context.get(ONLY_READS);
}
