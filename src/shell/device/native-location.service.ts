import { Injectable } from '@angular/core';
import { Browser } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';
import { isIos } from '@core/lib/is-ios';
import { toWebAddress } from '@core/lib/to-web-address';
import type { MapPosition } from '@core/platform/location.service';
import { BrowserLocationService } from './browser-location.service';

const APPLE_MAPS_URL = 'https://maps.apple.com/';

/** Opens web pages in a browser on top of the app, and maps in the phone's own map. */
@Injectable({ providedIn: 'root' })
export class NativeLocationService extends BrowserLocationService {
  private readonly isIos = isIos();

  override openLink(address: string, target?: string): void {
    const url = toWebAddress(address);
    const isWebPage = /^https?:\/\//.test(url) && URL.canParse(url);
    if (!isWebPage) return this.isOwn(url) ? undefined : super.openLink(url, target);
    // The plugin's window would keep a hold on the app's own. A tab leaves the app standing, too.
    if (!Capacitor.isNativePlatform()) return super.openLink(url, '_blank');
    void Browser.open({ url, presentationStyle: this.isIos ? 'popover' : 'fullscreen' });
  }

  /** Without a site, or with the app's own on an iPhone, an address would take the app's place. */
  private isOwn(url: string): boolean {
    return !URL.canParse(url) || new URL(url).protocol === this.window.location.protocol;
  }

  override openMap({ latitude, longitude }: MapPosition): void {
    const position = `${latitude},${longitude}`;
    super.openLink(
      this.isIos ? `${APPLE_MAPS_URL}?${new URLSearchParams({ q: position })}` : `geo:${position}?q=${position}`,
    );
  }
}
