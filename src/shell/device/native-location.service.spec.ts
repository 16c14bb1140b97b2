import { DOCUMENT } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BrowserWeb } from '@capacitor/browser/dist/esm/web';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular/common';
import { NativeLocationService } from './native-location.service';

describe('NativeLocationService', () => {
  const inAppBrowser = vi.spyOn(BrowserWeb.prototype, 'open').mockResolvedValue();
  const isNative = vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  const open = vi.fn((..._: unknown[]): unknown => null);

  function locationOn(system: 'ios' | 'android') {
    inAppBrowser.mockClear();
    open.mockClear();
    TestBed.configureTestingModule({
      providers: [
        { provide: DOCUMENT, useValue: { defaultView: { open, location: { protocol: 'capacitor:' } } } },
        { provide: Platform, useValue: { is: (name: string) => name === system } },
      ],
    });
    return TestBed.inject(NativeLocationService);
  }

  it.each([
    ['https://example.org/', 'https://example.org/'],
    ['www.example.org/camp?year=2027', 'https://www.example.org/camp?year=2027'],
    [' example.org ', 'https://example.org'],
  ])('opens %j on top of the app', async (address, url) => {
    locationOn('android').openLink(address);
    await vi.waitFor(() => expect(inAppBrowser).toHaveBeenCalledWith({ url, presentationStyle: 'fullscreen' }));
    expect(open).not.toHaveBeenCalled();
  });

  it('gives a page that a browser opens no hold on the app', () => {
    isNative.mockReturnValueOnce(false);
    const opened = { opener: window };
    const location = locationOn('android');
    open.mockReturnValueOnce(opened);
    location.openLink('https://example.org/');
    expect(opened.opener).toBeNull();
    expect(inAppBrowser).not.toHaveBeenCalled();
  });

  it.each([
    ['mailto:a@b.cz', true],
    ['tel:123', true],
    ['javascript:alert(1)', false],
    [' \u0001JavaScript:alert(1)', false],
    ['java\nscript:alert(1)', false],
    ['data:text/html,hi', false],
    ['vbscript:x', false],
    ['blob:https://localhost/1', false],
    ['file:///etc/hosts', false],
    ['/in-club/profile-settings', false],
    ['capacitor://localhost/in-club', false],
    ['https://club.example>', false],
    ['club.example:alert(1)', false],
  ])('hands %j to the phone: %s', (url, isOpened) => {
    locationOn('android').openLink(url);
    expect(open).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  });

  it.each([
    ['ios', 'https://maps.apple.com/?q=50.1%2C14.4'],
    ['android', 'geo:50.1,14.4?q=50.1,14.4'],
  ] as const)('shows a place in the map of %s', (system, url) => {
    locationOn(system).openMap({ latitude: 50.1, longitude: 14.4 });
    expect(open.mock.calls[0][0]).toBe(url);
  });
});
