import { type EnvironmentProviders, importProvidersFrom, makeEnvironmentProviders } from '@angular/core';
import { BarcodeScannerService } from '@core/platform/barcode-scanner.service';
import { CameraService } from '@core/platform/camera.service';
import { FileDownloadService } from '@core/platform/file-download.service';
import { FilePickerService } from '@core/platform/file-picker.service';
import { FileSystemCacheService } from '@core/platform/file-system-cache.service';
import { KeyboardService } from '@core/platform/keyboard.service';
import { SecureStorageService } from '@core/platform/secure-storage.service';
import { NativeBarcodeScannerService } from './barcode-scanner/native-barcode-scanner.service';
import { KeyValueStorageModule } from './key-value-storage.module';
import { LocationServiceModule } from './location-service.module';
import { NativeCameraService } from './native-camera.service';
import { NativeFileDownloadService } from './native-file-download.service';
import { NativeFilePickerService } from './native-file-picker.service';
import { NativeFileSystemCacheService } from './native-file-system-cache.service';
import { NativeKeyboardService } from './native-keyboard.service';
import { NativeSecureStorageService } from './native-secure-storage.service';
import { PushNotificationsModule } from './push-notifications.module';
import { ServerImageCacheModule } from './server-image-cache.module';
import { ViewportServiceModule } from './viewport-service.module';

/** What the floors below ask of a phone. */
export function provideDevice(): EnvironmentProviders {
  return makeEnvironmentProviders([
    importProvidersFrom(
      KeyValueStorageModule.forRoot(),
      LocationServiceModule.forRoot(),
      PushNotificationsModule.forRoot(),
      ServerImageCacheModule.forRoot(),
      ViewportServiceModule.forRoot(),
    ),
    { provide: BarcodeScannerService, useExisting: NativeBarcodeScannerService },
    { provide: CameraService, useExisting: NativeCameraService },
    { provide: FileDownloadService, useExisting: NativeFileDownloadService },
    { provide: FilePickerService, useExisting: NativeFilePickerService },
    { provide: FileSystemCacheService, useExisting: NativeFileSystemCacheService },
    { provide: KeyboardService, useExisting: NativeKeyboardService },
    { provide: SecureStorageService, useExisting: NativeSecureStorageService },
  ]);
}
