import type { BarcodeScannerPlugin } from '@capacitor-mlkit/barcode-scanning';
import { registerPlugin } from '@capacitor/core';

/** The phone's scanner. Registered here and not by its package, whose browser side needs a video element of its own. */
export const BarcodeScanner = registerPlugin<BarcodeScannerPlugin>('BarcodeScanner');
