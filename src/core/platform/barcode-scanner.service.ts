import type { Observable } from 'rxjs';

export type BarcodeFormat = 'QR_CODE';

export interface BarcodeScanResult {
  /** The decoded text. */
  content: string;
}

export class BarcodeScannerError extends Error {}

export class CameraPermissionDeniedError extends BarcodeScannerError {
  override name = 'CameraPermissionDeniedError';
}

/** This device has no scanner. */
export class BarcodeScannerUnavailableError extends BarcodeScannerError {
  override name = 'BarcodeScannerUnavailableError';
}

export abstract class BarcodeScannerService {
  /** One scan with the phone's camera; null when the user gives up. */
  abstract scanBarcode(targetedFormats: readonly BarcodeFormat[]): Observable<BarcodeScanResult | null>;
}
