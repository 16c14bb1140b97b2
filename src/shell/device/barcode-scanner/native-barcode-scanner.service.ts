import { ComponentPortal } from '@angular/cdk/portal';
import { Injectable, Injector, inject } from '@angular/core';
import type { BarcodeFormat as PluginFormat } from '@capacitor-mlkit/barcode-scanning';
import { ExceptionCode } from '@capacitor/core';
import { Observable, catchError, defer, finalize, from, map, race, switchMap, take } from 'rxjs';
import {
  type BarcodeFormat,
  type BarcodeScanResult,
  BarcodeScannerUnavailableError,
  type BarcodeScannerService,
  CameraPermissionDeniedError,
} from '@core/platform/barcode-scanner.service';
import { OverlayedIonAppService } from '@kit/overlayed-app/overlayed-ion-app.service';
import { BarcodeScanner } from './barcode-scanner-plugin';
import { CloseBarcodeService } from './close-barcode.service';

/** The camera's picture lies behind the page, so the app hides while it looks for a code. */
@Injectable({ providedIn: 'root' })
export class NativeBarcodeScannerService implements BarcodeScannerService {
  private readonly injector = inject(Injector);
  private readonly overlay = inject(OverlayedIonAppService);
  private readonly closeBarcode = inject(CloseBarcodeService);

  scanBarcode(targetedFormats: readonly BarcodeFormat[]): Observable<BarcodeScanResult | null> {
    return this.requestBarcodePermissions().pipe(
      catchError((error: unknown) => {
        throw isPluginMissing(error) ? new BarcodeScannerUnavailableError() : error;
      }),
      switchMap((isGranted) => {
        if (!isGranted) throw new CameraPermissionDeniedError();
        return this.scanUnderOverlay(targetedFormats);
      }),
    );
  }

  /** Asks the user when nothing is decided yet. */
  requestBarcodePermissions(): Observable<boolean> {
    return defer(() => BarcodeScanner.requestPermissions()).pipe(map(({ camera }) => camera === 'granted'));
  }

  private scanUnderOverlay(targetedFormats: readonly BarcodeFormat[]): Observable<BarcodeScanResult | null> {
    const cancelled$ = this.closeBarcode.closeScanner$.pipe(map(() => null));
    return from(import('./barcode-scanner-overlay.component')).pipe(
      switchMap(({ BarcodeScannerOverlayComponent }) => {
        this.overlay.showOverlay(new ComponentPortal(BarcodeScannerOverlayComponent, null, this.injector));
        return race(scan(targetedFormats), cancelled$);
      }),
      take(1),
      // However the scan ends, the app comes back.
      finalize(() => this.overlay.hideOverlay()),
    );
  }
}

/** The first code that the camera sees; the camera goes off with the last listener. */
function scan(formats: readonly BarcodeFormat[]): Observable<BarcodeScanResult> {
  return new Observable((subscriber) => {
    const start = async () => {
      await BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) =>
        subscriber.next({ content: barcodes[0].rawValue ?? barcodes[0].displayValue }),
      );
      await BarcodeScanner.addListener('scanError', ({ message }) => subscriber.error(new Error(message)));
      await BarcodeScanner.startScan({ formats: formats as PluginFormat[] });
    };
    start().catch((error: unknown) => subscriber.error(error));
    return () => {
      BarcodeScanner.removeAllListeners().catch(() => undefined);
      BarcodeScanner.stopScan().catch(() => undefined);
    };
  });
}

function isPluginMissing(error: unknown): boolean {
  const code = (error as { code?: string } | undefined)?.code;
  return code === ExceptionCode.Unimplemented || code === ExceptionCode.Unavailable;
}
