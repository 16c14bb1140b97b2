import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeUrl } from '@angular/platform-browser';
import { type Observable, catchError, map, of, switchMap, take } from 'rxjs';
import { ImageFitMode } from '@core/files/image-fit-mode';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { ImageSourceService } from '@core/platform/image-source.service';
import { UserImagesApiService } from './user-images-api.service';

/** The faces of the user's members, also before one of them has been chosen. */
@Injectable()
export class MemberFacesService extends ImageSourceService {
  private readonly images = inject(ImageSourceService, { skipSelf: true });
  private readonly userImages = inject(UserImagesApiService);
  private readonly tokensStorage = inject(AuthTokensStorage);
  private readonly sanitizer = inject(DomSanitizer);

  getImageSrc(imageId: number | null | undefined, size = 120): Observable<SafeUrl | null> {
    return this.tokensStorage.getBearerToken().pipe(
      take(1),
      switchMap((bearer) => (bearer ? this.images.getImageSrc(imageId, size) : this.fetch(imageId, size))),
      catchError(() => of(null)),
    );
  }

  private fetch(imageId: number | null | undefined, size: number): Observable<SafeUrl | null> {
    if (!imageId) return of(null);
    return this.userImages
      .getImage(imageId, ImageFitMode.resize, { width: size, height: size })
      .pipe(map(({ srcValue }) => this.sanitizer.bypassSecurityTrustUrl(srcValue)));
  }
}
