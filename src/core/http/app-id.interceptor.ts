import type { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { APP_ID } from '@core/environment/app-id.token';

@Injectable({ providedIn: 'root' })
export class AppIdInterceptor implements HttpInterceptor {
  private readonly appId = inject(APP_ID);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next.handle(request.clone({ setHeaders: { 'App-ID': this.appId } }));
  }
}
