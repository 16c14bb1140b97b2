import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/common';

/** To be asked while dependencies are being injected. */
export function isAndroid(): boolean {
  return inject(Platform).is('android');
}
