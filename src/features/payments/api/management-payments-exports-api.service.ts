import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { DataViewExportFormat } from '@data-grid/views/data-view-export-format';
import type { PaymentsExportRequest } from './general-payments-exports-api.service';

/** Proofs of payment as the club's staff write them: with a choice of what they say. */
@Injectable()
export class ManagementPaymentsExportsApiService extends BaseApiService {
  readonly endpoint = 'management/exports/payments';
  override readonly cacheEnabled = false;

  exportPaymentConfirmation(parameters: object, type = DataViewExportFormat.pdf): Observable<string> {
    return this.exportData({ type: 'confirmation', format: { type }, parameters });
  }

  exportPaymentData(paymentId: number): Observable<string> {
    const parameters = { payment_id: paymentId };
    return this.exportData({ type: 'basis', format: { type: DataViewExportFormat.pdf }, parameters });
  }

  exportData(request: PaymentsExportRequest): Observable<string> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<{ url: string }>(url, request)),
      map(({ url }) => url),
    );
  }
}
