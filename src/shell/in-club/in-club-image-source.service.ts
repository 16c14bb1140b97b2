import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeUrl } from '@angular/platform-browser';
import { type Observable, catchError, defaultIfEmpty, map, of, switchMap, take } from 'rxjs';
import { type ImageSize, ImagesApiService } from '@core/files/api/images-api.service';
import { ImageFitMode } from '@core/files/image-fit-mode';
import { FileSystemCacheMissError } from '@core/platform/file-system-cache.service';
import type { ImageSourceService } from '@core/platform/image-source.service';
import { InClubCacheService } from '@session/selection/in-club-cache.service';

const CACHE_TYPE = 'IMAGES';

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

  getImageSrc(imageId: number | null | undefined, size?: number): Observable<SafeUrl | null> {
    if (!imageId) return of(null);
    const key: ImageKey = { id: imageId };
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
