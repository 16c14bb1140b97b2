import type { HttpHandler, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { APP_VERSION } from '@core/environment/app-version.token';
import { BaseInterceptor } from './base-interceptor';
import { SkipInterceptorHeader } from './skip-interceptor-header';

@Injectable({ providedIn: 'root' })
export class VersionHeaderInterceptor extends BaseInterceptor {
  readonly interceptorName = SkipInterceptorHeader.versionHeader;
  private readonly version = inject(APP_VERSION);

  protected override handle(request: HttpRequest<unknown>, next: HttpHandler) {
    if (request.headers.has('X-Version')) return next.handle(request);
    return next.handle(request.clone({ setHeaders: { 'X-Version': this.version.namedFullVersion } }));
  }
}
