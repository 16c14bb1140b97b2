import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import type { Observable } from 'rxjs';
import { ImageSourceService } from '@core/platform/image-source.service';

/** The address of a picture, brought to a square of so many pixels. */
@Pipe({ name: 'imageSrc$' })
export class ImageSrcPipe implements PipeTransform {
  private readonly images = inject(ImageSourceService);

  transform(imageId: number | null | undefined, size?: number): Observable<SafeUrl | null> {
    return this.images.getImageSrc(imageId, size);
  }
}
