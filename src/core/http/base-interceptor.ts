import type { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import type { Observable } from 'rxjs';

/** An interceptor that lets a request pass untouched when the request carries a header with the interceptor's name. */
export abstract class BaseInterceptor implements HttpInterceptor {
  abstract readonly interceptorName: string;

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return this.shouldBeIgnored(request) ? this.ignoreInterceptor(request, next) : this.handle(request, next);
  }

  shouldBeIgnored(request: HttpRequest<unknown>): boolean {
    return request.headers.has(this.interceptorName);
  }

  /** The skip header ends here; the gateway never sees it. */
  ignoreInterceptor(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next.handle(request.clone({ headers: request.headers.delete(this.interceptorName) }));
  }

  /** What the interceptor does with all other requests. */
  protected handle(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next.handle(request);
  }
}
