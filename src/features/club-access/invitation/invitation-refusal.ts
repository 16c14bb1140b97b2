import { HttpErrorResponse } from '@angular/common/http';
import type { ValidationErrorItem } from '@core/errors/api-validation-error';
import { gatewayErrorOf, invalidFieldsOf } from '@core/errors/gateway-error';
import { HttpError } from '@core/errors/http-error';

/** What the gateway says about an invitation. Without an answer the status is 0. */
export interface InvitationRefusal {
  status: number;
  message?: string | null;
  invalidFields: readonly ValidationErrorItem[];
}

export function readInvitationRefusal(error: unknown): InvitationRefusal {
  const answer = error instanceof HttpError ? error.originalError : error;
  if (!(answer instanceof HttpErrorResponse)) return { status: 0, invalidFields: [] };
  const refusal = gatewayErrorOf(answer);
  return { status: answer.status, message: refusal.message, invalidFields: invalidFieldsOf(refusal) };
}

/** The message of the first of these fields that has one. */
export function messageOfField({ invalidFields }: InvitationRefusal, ...fieldPaths: readonly string[]): string | null {
  const [item] = fieldPaths.flatMap((path) => invalidFields.filter(({ fieldPath }) => fieldPath === path));
  const message = item?.validationError;
  return (typeof message === 'object' ? message.message : message) ?? null;
}
