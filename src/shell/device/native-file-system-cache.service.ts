import { Injectable } from '@angular/core';
import { Directory, Encoding, Filesystem } from '@capacitor/filesystem';
import { type Observable, catchError, defer, map, of } from 'rxjs';
import { joinUrl } from '@core/lib/join-url';
import { stableDigest } from '@core/lib/stable-digest';
import { FileSystemCacheMissError, type FileSystemCacheService } from '@core/platform/file-system-cache.service';

const CACHE_ROOT = joinUrl('FS_CACHE', 'V1');

/** Keeps each text in a file of its own, in the directory that the phone may clear. */
@Injectable({ providedIn: 'root' })
export class NativeFileSystemCacheService implements FileSystemCacheService {
  /** Writes go one after another: in a browser, each that comes first would make the folders, and all but one fail. */
  private written: Promise<unknown> = Promise.resolve();

  read(namespace: string, key: unknown): Observable<string | null> {
    return defer(async () => {
      const { data } = await Filesystem.readFile({ ...(await fileOf(namespace, key)), encoding: Encoding.UTF8 });
      return (typeof data === 'string' ? data : await data?.text()) || null;
    }).pipe(
      catchError(() => {
        throw new FileSystemCacheMissError();
      }),
    );
  }

  write(namespace: string, key: unknown, text: string): Observable<void> {
    return attempt(async () => {
      const file = await fileOf(namespace, key);
      const write = () => Filesystem.writeFile({ ...file, data: text, encoding: Encoding.UTF8, recursive: true });
      return (this.written = this.written.then(write, write));
    });
  }

  delete(namespace: string, key: unknown): Observable<void> {
    return attempt(async () => Filesystem.deleteFile(await fileOf(namespace, key)));
  }

  deleteDirectory(namespace: string): Observable<void> {
    return removeDirectory(joinUrl(CACHE_ROOT, namespace));
  }

  clearAll(): Observable<void> {
    return removeDirectory(CACHE_ROOT);
  }
}

async function fileOf(namespace: string, key: unknown): Promise<{ path: string; directory: Directory }> {
  return { path: joinUrl(CACHE_ROOT, namespace, await stableDigest(key)), directory: Directory.Cache };
}

function removeDirectory(path: string): Observable<void> {
  return attempt(() => Filesystem.rmdir({ path, directory: Directory.Cache, recursive: true }));
}

/** A cache that can't be changed is no reason to stop anything. */
function attempt(change: () => Promise<unknown>): Observable<void> {
  return defer(change).pipe(
    map(() => undefined),
    catchError(() => of(undefined)),
  );
}
