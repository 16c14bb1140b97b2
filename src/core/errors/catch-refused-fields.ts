import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { type MonoTypeOperatorFunction, catchError } from 'rxjs';
import { ApiValidationError } from './api-validation-error';
import { gatewayErrorOf, invalidFieldsOf } from './gateway-error';

/** For quiet requests of a form: nobody tells the user what the gateway has refused, and the fields still learn of it. */
export function catchRefusedFields<T>(): MonoTypeOperatorFunction<T> {
  return catchError((error: unknown) => {
    const isAnswer = error instanceof HttpErrorResponse && error.status === HttpStatusCode.UnprocessableEntity;
    const invalidFields = isAnswer ? invalidFieldsOf(gatewayErrorOf(error)) : [];
    throw invalidFields.length ? new ApiValidationError(invalidFields) : error;
  });
}
