import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeUrl } from '@angular/platform-browser';
import { type Observable, catchError, defaultIfEmpty, map, of, shareReplay, switchMap, take, tap } from 'rxjs';
import { type ImageSize, ImagesApiService } from '@core/files/api/images-api.service';
import { ImageFitMode } from '@core/files/image-fit-mode';
import { ExpiringMap } from '@core/lib/expiring-map';
import { FileSystemCacheMissError } from '@core/platform/file-system-cache.service';
import type { ImageSourceService } from '@core/platform/image-source.service';
import { InClubCacheService } from '@session/selection/in-club-cache.service';

const CACHE_TYPE = 'IMAGES';
/** In pixels: larger pictures would fill the memory. */
const FACE_SIZE = 224;
const MOST_FACES = 100;

interface ImageKey {
  id: number;
  modificationType?: ImageFitMode;
  modificationOptions?: ImageSize;
}

/** Pictures of the club, each fetched once and then kept on the phone. */
@Injectable()
export class InClubImageSourceService implements ImageSourceService {
  private readonly cache = inject(InClubCacheService);
  private readonly images = inject(ImagesApiService);
  private readonly sanitizer = inject(DomSanitizer);

  /** By id and size. A list shows the same faces in many rows, and again whenever somebody returns to it. */
  private readonly faces = new ExpiringMap<string, Observable<SafeUrl | null>>(MOST_FACES);

  getImageSrc(imageId: number | null | undefined, size?: number): Observable<SafeUrl | null> {
    if (!imageId) return of(null);
    if (!size || size > FACE_SIZE) return this.load(imageId, size);
    const name = `${imageId} ${size}`;
    const known$ = this.faces.get(name);
    if (known$) return known$;
    const face$ = this.load(imageId, size).pipe(
      tap((source) => source || this.faces.delete(name)),
      shareReplay(1),
    );
    this.faces.set(name, face$);
    return face$;
  }

  private load(id: number, size?: number): Observable<SafeUrl | null> {
    const key: ImageKey = { id };
    if (size) {
      key.modificationType = ImageFitMode.resize;
      key.modificationOptions = { width: size, height: size };
    }
    return this.cache.read(CACHE_TYPE, key).pipe(
      catchError((error: unknown) => (error instanceof FileSystemCacheMissError ? this.fetch(key) : of(null))),
      catchError(() => of(null)),
      defaultIfEmpty(null),
      map((source) => source && this.sanitizer.bypassSecurityTrustUrl(source)),
    );
  }

  /** A picture that can't be kept is shown all the same; an empty answer is neither kept nor shown. */
  private fetch(key: ImageKey): Observable<string | null> {
    return this.images.getImage(key.id, key.modificationType, key.modificationOptions).pipe(
      take(1),
      switchMap(({ content, srcValue }) => {
        if (!content) return of(null);
        return this.cache.store(CACHE_TYPE, key, srcValue).pipe(
          catchError(() => of(undefined)),
          map(() => srcValue),
        );
      }),
    );
  }
}
