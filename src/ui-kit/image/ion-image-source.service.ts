import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeUrl } from '@angular/platform-browser';
import { type Observable, map, of } from 'rxjs';
import { ImagesApiService } from '@core/files/api/images-api.service';
import { ImageFitMode } from '@core/files/image-fit-mode';
import type { ImageSourceService } from '@core/platform/image-source.service';

/** Asks the gateway each time. */
@Injectable()
export class IonImageSourceService implements ImageSourceService {
  private readonly images = inject(ImagesApiService);
  private readonly sanitizer = inject(DomSanitizer);

  getImageSrc(imageId: number | null | undefined, size?: number): Observable<SafeUrl | null> {
    if (!imageId) return of(null);
    const image$ = size
      ? this.images.getImage(imageId, ImageFitMode.resize, { width: size, height: size })
      : this.images.getImage(imageId);
    return image$.pipe(map(({ srcValue }) => (srcValue ? this.sanitizer.bypassSecurityTrustUrl(srcValue) : null)));
  }
}
