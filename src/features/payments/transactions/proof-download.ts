import { inject } from '@angular/core';
import { switchMap } from 'rxjs';
import { FileDownloadService } from '@core/platform/file-download.service';
import { oneAtATime } from '@kit/loading/one-at-a-time';
import { GeneralPaymentsExportsApiService } from '../api/general-payments-exports-api.service';
import type { Payment } from '../records/payment';

/** Fetches the proof of a payment, or of one transaction that has paid a part of it. To be called where `inject` works. */
export function proofDownload(run = oneAtATime()): (payment: Payment, transactionId?: number | null) => void {
  const exports = inject(GeneralPaymentsExportsApiService);
  const files = inject(FileDownloadService);
  return ({ id, payment_identifier }, transactionId) =>
    run(() =>
      exports
        .exportPaymentConfirmation(id, transactionId)
        .pipe(
          switchMap((url) =>
            files.downloadFromLink(url, { fileName: `${payment_identifier ?? id}.pdf`, mimeType: 'application/pdf' }),
          ),
        ),
    );
}
