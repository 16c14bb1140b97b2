import type { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { FilesystemWeb } from '@capacitor/filesystem/dist/esm/web';
import { type Observable, firstValueFrom, of, throwError } from 'rxjs';
import { FileSystemCacheMissError, FileSystemCacheService } from '@core/platform/file-system-cache.service';
import { FileSystemServerImageCacheService } from './file-system-server-image-cache.service';
import { NativeFileSystemCacheService } from './native-file-system-cache.service';

/** The plugin's browser side, with a map in place of the browser's database. */
const files = new Map<string, string>();
vi.spyOn(FilesystemWeb.prototype, 'readFile').mockImplementation(async ({ path }) => {
  if (!files.has(path)) throw new Error('File does not exist.');
  return { data: files.get(path) as string };
});
vi.spyOn(FilesystemWeb.prototype, 'writeFile').mockImplementation(async ({ path, data }) => {
  files.set(path, data as string);
  return { uri: path };
});
vi.spyOn(FilesystemWeb.prototype, 'rmdir').mockImplementation(async ({ path }) => {
  const inside = [...files.keys()].filter((file) => file.startsWith(`${path}/`));
  if (!inside.length) throw new Error('Folder does not exist.');
  for (const file of inside) files.delete(file);
});

beforeEach(() => files.clear());

describe('NativeFileSystemCacheService', () => {
  it('finds what was written under an equal key, until its directory goes', async () => {
    const cache = TestBed.inject(NativeFileSystemCacheService);
    await firstValueFrom(cache.write('IMAGES', { id: 5, size: 48 }, 'picture'));
    expect(await firstValueFrom(cache.read('IMAGES', { size: 48, id: 5 }))).toBe('picture');

    await firstValueFrom(cache.deleteDirectory('IMAGES'));
    await firstValueFrom(cache.deleteDirectory('IMAGES'));
    await expect(firstValueFrom(cache.read('IMAGES', { id: 5, size: 48 }))).rejects.toThrow(FileSystemCacheMissError);
  });
});

describe('FileSystemServerImageCacheService', () => {
  function ask(answer$: Observable<unknown>, iconIdentifier?: unknown) {
    const get = vi.fn(() => answer$);
    const request = { iconPath: '/server/flags/cz', iconIdentifier, httpClient: { get } as unknown as HttpClient };
    return { get, image$: TestBed.inject(FileSystemServerImageCacheService).getServerImage$(request) };
  }
  beforeEach(() =>
    TestBed.configureTestingModule({
      providers: [
        { provide: FileSystemCacheService, useExisting: NativeFileSystemCacheService },
        { provide: DomSanitizer, useValue: { bypassSecurityTrustUrl: (url: string) => url } },
      ],
    }),
  );

  it('fetches a picture once', async () => {
    const { get, image$ } = ask(of({ body: new Blob(['x'], { type: 'image/png' }) }), { flag: 'cz' });
    expect(await firstValueFrom(image$)).toBe('data:image/png;base64,eA==');
    expect(await firstValueFrom(image$)).toBe('data:image/png;base64,eA==');
    expect(get).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['the gateway fails', throwError(() => new Error('500'))],
    ['the answer is empty', of({ body: null })],
    ['a network answers with its own page', of({ body: new Blob(['Sign in'], { type: 'text/html; charset=utf-8' }) })],
    ['the failure was dealt with already', of()],
  ])('gives nothing and keeps nothing when %s', async (_, answer$) => {
    expect(await firstValueFrom(ask(answer$, 'cz').image$)).toBeNull();
    expect(files.size).toBe(0);
  });
});
