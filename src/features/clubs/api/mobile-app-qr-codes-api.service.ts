import { Injectable } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, map, of, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { coerceRequestOptions } from '@core/api/request-options';
import { QrCodeImage } from '@core/files/records/qr-code-image';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';

/** The code that another phone scans to add the selected club. */
@Injectable()
export class MobileAppQrCodesApiService extends BaseApiService {
  readonly endpoint = 'mobile-app/qr-codes';

  /** Null when there is none to be had. */
  getApplicationQrCode(size?: number): Observable<QrCodeImage | null> {
    return this.buildUrl('sync_link').pipe(
      take(1),
      switchMap((url) => this.load(url, size)),
    );
  }

  protected load(url: string, size?: number, headers: Record<string, string> = {}): Observable<QrCodeImage | null> {
    const { httpOptions } = coerceRequestOptions({ ignoreInterceptors: QUIET_REQUEST_HEADERS });
    const options = { headers: { ...httpOptions.headers, ...headers }, ...(size && { params: { size } }) };
    return this.get(url, options).pipe(
      map((answer) => new QrCodeImage(answer)),
      defaultIfEmpty(null),
      catchError(() => of(null)),
    );
  }
}
