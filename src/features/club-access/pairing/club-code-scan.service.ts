import { ErrorHandler, Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, catchError, filter, map, take } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import {
  BarcodeScannerService,
  BarcodeScannerUnavailableError,
  CameraPermissionDeniedError,
} from '@core/platform/barcode-scanner.service';
import { FailureToastsService } from '../failure-toasts.service';

const HINTS = {
  camera: 'modules.club_manager/new_club.hints.camera_access_required.val',
  device: 'modules.club_manager/new_club.hints.not_supported.val',
  otherWay: 'modules.club_manager/new_club.hints.try_different_method.val',
};

/** Reads a club's web address from its QR code. */
@Injectable({ providedIn: 'root' })
export class ClubCodeScanService {
  private readonly scanner = inject(BarcodeScannerService);
  private readonly failureToasts = inject(FailureToastsService);
  private readonly errorHandler = inject(ErrorHandler);

  /** Ends without a value when the user gives up, or has been told why there is none. */
  scanAddress(): Observable<string> {
    return this.scanner.scanBarcode(['QR_CODE']).pipe(
      take(1),
      catchError((error: unknown) => {
        this.failureToasts.error(this.explain(error));
        return EMPTY;
      }),
      filter((result) => result !== null),
      map(({ content }) => content),
      filter((text) => {
        const isAddress = isWebAddress(text);
        if (!isAddress) this.failureToasts.warning(HINTS.otherWay);
        return isAddress;
      }),
    );
  }

  private explain(error: unknown): string {
    if (error instanceof CameraPermissionDeniedError) return HINTS.camera;
    if (error instanceof BarcodeScannerUnavailableError) return HINTS.device;
    this.errorHandler.handleError(
      new DebugError('Scanning barcode failed for unknown reason.', { original_error: error }),
    );
    return HINTS.otherWay;
  }
}

/** Posters have other codes, too. Asked for a club, they would look like a lost connection. */
const isWebAddress = (text: string): boolean => /^https?:\/\//i.test(text) && URL.canParse(text);
