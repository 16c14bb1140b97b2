import { HttpTestingController } from '@angular/common/http/testing';
import { Component, ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AuthService } from '@session/auth.service';
import { CurrentSession } from '@session/records/current-session';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { MemoryKeyValueStorage } from '@session/testing/memory-key-value-storage';
import { ClubContentImage } from '../records/club-content-image';
import { ClubContentImageModule } from './club-content-image.module';

describe('ClubContentImage', () => {
  it.each([
    ['image/svg+xml', `<svg a='1' b="2"/>`, 'data:image/svg+xml,%3Csvg%20a%3D%271%27%20b%3D%222%22%2F%3E'],
    ['image/png', 'iVBO', 'data:image/png;base64, iVBO'],
  ])('of type %s is a source for an image element', (mime_type, content, source) =>
    expect(new ClubContentImage({ mime_type, content }).srcValue).toBe(source),
  );
});

@Component({
  selector: 'qor-page',
  imports: [ClubContentImageModule],
  template: `<qor-club-content-image *qorPlacement="5" />`,
})
class PageComponent {}

describe('qorPlacement', () => {
  const session = (show_ppc?: boolean) => ({ configuration: { show_ppc } });

  const open = async (storage = new MemoryKeyValueStorage()) => {
    const auth = new FakeAuthService(session(true));
    TestBed.configureTestingModule({
      providers: [
        provideApiTesting(),
        provideI18nTesting({ 'shared/labels.ad.val': 'Ad' }),
        { provide: AuthService, useValue: auth },
        { provide: ErrorHandler, useValue: { handleError: vi.fn() } },
        { provide: KeyValueStorageService, useValue: storage },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    await fixture.whenStable();
    const request = TestBed.inject(HttpTestingController).expectOne('/api/v2/ppc-banners/5');
    const shown = async () => {
      await fixture.whenStable();
      const place = (fixture.nativeElement as HTMLElement).querySelector('.place');
      return place && (place.querySelector('img') ? 'picture' : 'placeholder');
    };
    return { auth, request, shown };
  };

  it('holds the place while it loads, shows the picture, and hides it when the session says so', async () => {
    const { auth, request, shown } = await open();
    expect(await shown()).toBe('placeholder');
    request.flush({ url: 'https://bakery.example.org', mime_type: 'image/svg+xml', content: '<svg/>' });
    expect(await shown()).toBe('picture');
    auth.currentSession$.next(new CurrentSession(session()));
    expect(await shown()).toBeNull();
  });

  it('leaves the place empty where there is no picture, and after a failure', async () => {
    const none = await open();
    none.request.flush(null, { status: 204, statusText: 'No Content' });
    expect(await none.shown()).toBeNull();
    TestBed.resetTestingModule();
    const failed = await open();
    failed.request.flush(null, { status: 500, statusText: 'Error' });
    expect(await failed.shown()).toBeNull();
  });

  it('holds no place where there was no picture the last time, so that nothing below it jumps', async () => {
    const storage = new MemoryKeyValueStorage();
    const none = await open(storage);
    none.request.flush(null, { status: 204, statusText: 'No Content' });
    expect(await none.shown()).toBeNull();
    TestBed.resetTestingModule();
    const again = await open(storage);
    expect(await again.shown()).toBeNull();
    again.request.flush({ url: 'https://bakery.example.org', mime_type: 'image/svg+xml', content: '<svg/>' });
    expect(await again.shown()).toBe('picture');
  });
});
