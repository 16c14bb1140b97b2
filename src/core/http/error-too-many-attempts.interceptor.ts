import { Injectable } from '@angular/core';
import { BaseInterceptor } from './base-interceptor';

/** Callers deal with 429 answers themselves; the header with which they say so ends here. */
@Injectable({ providedIn: 'root' })
export class ErrorTooManyAttemptsInterceptor extends BaseInterceptor {
  readonly interceptorName = 'X-Skip-ErrorTooManyAttemptsInterceptor';
}
