import { TestBed } from '@angular/core/testing';
import { CapacitorException, ExceptionCode, WebPlugin, registerPlugin } from '@capacitor/core';
import { firstValueFrom } from 'rxjs';
import { BarcodeScannerUnavailableError, CameraPermissionDeniedError } from '@core/platform/barcode-scanner.service';
import { OverlayedIonAppService } from '@kit/overlayed-app/overlayed-ion-app.service';
import { CloseBarcodeService } from './close-barcode.service';

class FakeScanner extends WebPlugin {
  permission: () => { camera: string } = () => ({ camera: 'granted' });
  startScan = vi.fn(async () => undefined);
  stopScan = vi.fn(async () => undefined);
  requestPermissions = async () => this.permission();
  see = (rawValue: string) => this.notifyListeners('barcodesScanned', { barcodes: [{ rawValue }] });
}

/** Registered first, so that the service finds it in the place of the phone's plugin. */
const scanner = new FakeScanner();
registerPlugin('BarcodeScanner', { web: scanner });

describe('NativeBarcodeScannerService', () => {
  const overlay = { showOverlay: vi.fn(), hideOverlay: vi.fn() };

  async function scan() {
    vi.clearAllMocks();
    vi.spyOn(console, 'warn').mockReturnValue();
    const { NativeBarcodeScannerService } = await import('./native-barcode-scanner.service');
    // The service fetches it with the scan, which may take a while the first time.
    await import('./barcode-scanner-overlay.component');
    TestBed.configureTestingModule({ providers: [{ provide: OverlayedIonAppService, useValue: overlay }] });
    return { result: firstValueFrom(TestBed.inject(NativeBarcodeScannerService).scanBarcode(['QR_CODE'])) };
  }

  const expectAppIsBack = () => vi.waitFor(() => expect(scanner.stopScan).toHaveBeenCalled());

  it('gives the text of the code', async () => {
    const { result } = await scan();
    await vi.waitFor(() => expect(scanner.startScan).toHaveBeenCalled());
    expect(overlay.hideOverlay).not.toHaveBeenCalled();
    scanner.see('club 12');

    expect(await result).toEqual({ content: 'club 12' });
    expect(overlay.hideOverlay).toHaveBeenCalledTimes(1);
    await expectAppIsBack();
  });

  it('gives nothing when the user gives up', async () => {
    const { result } = await scan();
    await vi.waitFor(() => expect(scanner.startScan).toHaveBeenCalled());
    TestBed.inject(CloseBarcodeService).closeScanner$.next();

    expect(await result).toBeNull();
    expect(overlay.hideOverlay).toHaveBeenCalledTimes(1);
    await expectAppIsBack();
  });

  it('brings the app back when the camera does not start', async () => {
    scanner.startScan.mockRejectedValueOnce(new Error('The camera is in use'));
    const { result } = await scan();
    await expect(result).rejects.toThrow('The camera is in use');
    expect(overlay.hideOverlay).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['without permission', () => ({ camera: 'denied' }), CameraPermissionDeniedError],
    [
      'without a scanner',
      () => {
        throw new CapacitorException('no scanner', ExceptionCode.Unimplemented);
      },
      BarcodeScannerUnavailableError,
    ],
  ])('fails %s and hides nothing', async (_, permission, error) => {
    scanner.permission = permission;
    const { result } = await scan();
    await expect(result).rejects.toThrow(error);
    expect(overlay.showOverlay).not.toHaveBeenCalled();
  });
});
