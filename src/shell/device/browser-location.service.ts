import { DOCUMENT, Injectable, inject } from '@angular/core';
import type { LocationService, MapPosition } from '@core/platform/location.service';
import { canRunAsScript } from '@core/lib/can-run-as-script';
import { toWebAddress } from '@core/lib/to-web-address';

const WEB_MAP_URL = 'https://www.google.com/maps/search/';

@Injectable({ providedIn: 'root' })
export class BrowserLocationService implements LocationService {
  protected readonly window = inject(DOCUMENT).defaultView as Window;

  redirect(url: string): void {
    this.window.location.replace(url);
  }

  reloadPage(): void {
    this.window.location.reload();
  }

  closeWindow(): void {
    this.window.close();
  }

  getCurrentUrl(): URL {
    return new URL(this.window.location.href);
  }

  openLink(address: string, target = '_blank'): void {
    const url = toWebAddress(address);
    // Addresses also come from what other people typed, such as their profile links.
    if (canRunAsScript(url) || !URL.canParse(url, 'https://localhost')) return;
    const opened = this.window.open(url, target);
    if (opened && target === '_blank') opened.opener = null;
  }

  callNumber(phoneNumber: string): void {
    this.openLink(`tel:${phoneNumber}`, '_self');
  }

  sendMail(address: string): void {
    this.openLink(`mailto:${address}`, '_self');
  }

  sendSms(phoneNumber: string): void {
    this.openLink(`sms:${phoneNumber}`, '_self');
  }

  openMap({ latitude, longitude }: MapPosition): void {
    this.openLink(`${WEB_MAP_URL}?${new URLSearchParams({ api: '1', query: `${latitude},${longitude}` })}`);
  }
}
