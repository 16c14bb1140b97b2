/*
 * Runs the icon component with the real caching service behind it, from the colour input to the
 * address of the image. Replaced are the phone's file cache, by a map in memory, and the HTTP
 * backend, whose requests a test answers by hand. show() creates a component and waits until its
 * request can have been sent; the answer is flushed afterwards, so tests wait for the fixture
 * again before they look at the image.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { lastValueFrom, of, throwError } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { whenIdle$ } from '@core/lib/when-idle';
import { FileSystemCacheMissError, FileSystemCacheService } from '@core/platform/file-system-cache.service';
import { RemoteIconComponent } from './remote-icon.component';
import { RemoteIconsModule } from './remote-icons.module';

describe('RemoteIconComponent', () => {
  let stored: Map<string, string>;
  let http: HttpTestingController;

  beforeEach(() => {
    stored = new Map();
    const keyOf = (namespace: string, key: unknown) => `${namespace} ${JSON.stringify(key)}`;
    const cache: Partial<FileSystemCacheService> = {
      read: (namespace, key) => {
        const text = stored.get(keyOf(namespace, key));
        // The service fetches after this very error; another one would give null without a
        // request.
        return text ? of(text) : throwError(() => new FileSystemCacheMissError());
      },
      write: (namespace, key, text) => of(void stored.set(keyOf(namespace, key), text)),
    };
    TestBed.configureTestingModule({
      imports: [RemoteIconsModule.forRoot()],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: FileSystemCacheService, useValue: cache },
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: 'api', serverUrl: 'server/' }) },
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  const show = async (inputs: Record<string, unknown>) => {
    const fixture = TestBed.createComponent(RemoteIconComponent);
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    // The service holds a request back until the app is idle. Without this wait, expectOne could
    // look before the request is there.
    await lastValueFrom(whenIdle$);
    const image = () => (fixture.nativeElement as HTMLElement).querySelector('img');
    return { fixture, image };
  };

  // No colour gives the short black 000. Others go through TinyColor, which drops the hash and
  // writes lower case; a name it can't read becomes black as well, but with six digits, 000000.
  it.each([
    [undefined, '000'],
    [null, '000'],
    ['red', 'ff0000'],
    ['#E94938', 'e94938'],
    ['no colour', '000000'],
  ])('asks for the colour %j as %s', async (color, expected) => {
    await show({ iconId: 'ball', color });
    http.expectOne(`server/icons/ball?color=${expected}`);
  });

  it('fetches an icon once, for rows that show it together and for later ones', async () => {
    // Both rows are waiting when the one answer comes: the second has found the first one's
    // running request under the same name. The later row reads what that answer has put into the
    // cache.
    const [first, second] = [await show({ iconId: 'ball' }), await show({ iconId: 'ball' })];
    http.expectOne('server/icons/ball?color=000').flush('<svg onload="alert(1)"/>');
    await Promise.all([first.fixture.whenStable(), second.fixture.whenStable()]);
    const later = await show({ iconId: 'ball' });
    for (const { image } of [first, second, later]) expect(image()?.src).toMatch(/^data:image\/svg\+xml,%3Csvg/);
    http.verify();
  });

  it('shows nothing for a missing icon, and asks again next time', async () => {
    const { fixture, image } = await show({ iconId: 'ball' });
    http.expectOne('server/icons/ball?color=000').flush('', { status: 404, statusText: 'Not Found' });
    await fixture.whenStable();
    expect(image()).toBeNull();
    // The failed request became null, which isn't written to the cache, and its entry among the
    // running ones went when it ended. So the same icon is asked for anew.
    await show({ iconId: 'ball' });
    http.expectOne('server/icons/ball?color=000');
    // An empty id is stopped in the component, so verify finds no further request.
    await show({ iconId: '' });
    http.verify();
  });
});
