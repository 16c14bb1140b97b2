import { HttpErrorResponse } from '@angular/common/http';
import { TimeoutError } from 'rxjs';
import { TimeLimitError } from '@core/lib/within';
import { BadServerError } from './bad-server-error';
import { HttpError } from './http-error';

/**
 * Whether a failed request says nothing about what it asked for: the next try may go well. An answer that nobody can read is
 * none. Whoever needs less than this says why beside it.
 */
export function isWithoutAnswer(failure: unknown): boolean {
  if (failure instanceof HttpErrorResponse || failure instanceof HttpError) return !isRefusal(failure.status);
  return failure instanceof TimeoutError || failure instanceof TimeLimitError || failure instanceof BadServerError;
}

/** 408 and 429 say "later", not "no". */
const isRefusal = (status: number): boolean => status >= 400 && status < 500 && status !== 408 && status !== 429;
