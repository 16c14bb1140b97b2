import type { HttpRequest } from '@angular/common/http';

const CHANGING_METHODS = ['DELETE', 'PATCH', 'POST', 'PUT'];

/** Whether the request is to change something: whoever has sent it must hear that it hasn't. */
export function isChange({ method }: HttpRequest<unknown>): boolean {
  return CHANGING_METHODS.includes(method);
}
