import type { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { ErrorHandler, Injectable, InjectionToken, Injector, inject } from '@angular/core';
import { Device, type DeviceInfo } from '@capacitor/device';
import { type Observable, catchError, defer, map, of, shareReplay, switchMap } from 'rxjs';
import { APP_VERSION } from '@core/environment/app-version.token';
import { DebugError } from '@core/errors/debug-error';
import { toBase64Json } from '@core/lib/to-base64-json';

/** Asks the phone about itself. */
export const DEVICE_INFO = new InjectionToken<() => Promise<Partial<DeviceInfo>>>('DEVICE_INFO', {
  factory: () => () => Device.getInfo(),
});

/** Tells the gateway which app on which phone is asking. */
@Injectable({ providedIn: 'root' })
export class UserAgentInterceptor implements HttpInterceptor {
  private readonly injector = inject(Injector);
  private readonly getDeviceInfo = inject(DEVICE_INFO);
  private readonly product = `TarnfoldApp/${inject(APP_VERSION).full || 'unknown'}`;

  private readonly userAgent$ = defer(() => this.getDeviceInfo()).pipe(
    // In base64, since a device's name may hold any letter and a header only ASCII.
    map((device) => `${this.product} (${toBase64Json(describe(device))})`),
    catchError((error: unknown) => {
      this.injector
        .get(ErrorHandler)
        .handleError(new DebugError('Obtaining device info failed.', { original_error: error }));
      return of(this.product);
    }),
    shareReplay(1),
  );

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return this.userAgent$.pipe(
      switchMap((userAgent) => next.handle(request.clone({ setHeaders: { 'X-User-Agent': userAgent } }))),
    );
  }
}

function describe(device: Partial<DeviceInfo>): string {
  return [
    device.platform,
    [device.manufacturer, device.model].join(' '),
    [device.operatingSystem, device.osVersion].join(' '),
    `WV@${device.webViewVersion || 'unknown'}`,
    device.name || 'unknown',
  ].join(', ');
}
