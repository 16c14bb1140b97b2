import { Injectable } from '@angular/core';
import { BaseInterceptor } from './base-interceptor';
import { SkipInterceptorHeader } from './skip-interceptor-header';

/** The app shows no global loading indicator; the header with which callers decline one ends here. */
@Injectable({ providedIn: 'root' })
export class LoadingInterceptor extends BaseInterceptor {
  readonly interceptorName = SkipInterceptorHeader.loading;
}
