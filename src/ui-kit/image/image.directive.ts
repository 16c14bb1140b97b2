import { Directive, inject, input } from '@angular/core';
import type { Observable } from 'rxjs';
import { GlobalImagesApiService } from '@core/files/api/global-images-api.service';
import { ImagesApiService } from '@core/files/api/images-api.service';
import type { ImageRecord } from '@core/files/records/image-record';
import { BaseImageDirective, type ImageRequest } from './base-image.directive';

@Directive({ selector: 'img[qorImage]', host: { '[src]': 'shown().src', '[alt]': 'shown().alt' } })
export class ImageDirective extends BaseImageDirective {
  private readonly clubImages = inject(ImagesApiService);
  private readonly globalImages = inject(GlobalImagesApiService);

  /** Takes the picture from those that belong to no club. */
  readonly useGlobalImagesEndpoint = input(false);

  protected override imageLoader({ imageId, fitMode, size }: ImageRequest): Observable<ImageRecord> {
    const images = this.useGlobalImagesEndpoint() ? this.globalImages : this.clubImages;
    return images.getImage(imageId, fitMode, size);
  }
}
