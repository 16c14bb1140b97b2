import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { DataViewExportFormat } from '@data-grid/views/data-view-export-format';

export interface PaymentsExportRequest {
  type: 'confirmation' | 'basis';
  format: { type: DataViewExportFormat };
  parameters: object;
}

export interface PaymentsExportOptions {
  /** For showing the file instead of saving it. */
  usePreviewLink?: boolean;
}

interface ExportAnswer {
  url: string;
  preview_url: string;
}

/** Writes proofs of payment; the answers are addresses for downloading them. */
@Injectable()
export class GeneralPaymentsExportsApiService extends BaseApiService {
  readonly endpoint: string = 'exports/payments';
  override readonly cacheEnabled = false;

  /** Of the whole payment, or of one transaction that has paid a part of it. */
  exportPaymentConfirmation(
    paymentId: number,
    transactionId: number | null = null,
    options?: PaymentsExportOptions,
  ): Observable<string> {
    const parameters = {
      payment_id: paymentId,
      transaction_id: transactionId,
      display_stamp: true,
      display_name: true,
      payment_purpose: null,
    };
    return this.exportData({ type: 'confirmation', format: { type: DataViewExportFormat.pdf }, parameters }, options);
  }

  /** All that is needed to pay. */
  exportPaymentData(paymentId: number, options?: PaymentsExportOptions): Observable<string> {
    const parameters = { payment_id: paymentId };
    return this.exportData({ type: 'basis', format: { type: DataViewExportFormat.pdf }, parameters }, options);
  }

  exportData(request: PaymentsExportRequest, { usePreviewLink }: PaymentsExportOptions = {}): Observable<string> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<ExportAnswer>(url, request)),
      map(({ url, preview_url }) => (usePreviewLink ? preview_url : url)),
    );
  }
}
