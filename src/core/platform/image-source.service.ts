import type { SafeUrl } from '@angular/platform-browser';
import type { Observable } from 'rxjs';

/** Turns the id of a picture into an address for image elements. */
export abstract class ImageSourceService {
  /** The picture, brought to a square of so many pixels when a size is given. Null without an id or a picture. */
  abstract getImageSrc(imageId: number | null | undefined, size?: number): Observable<SafeUrl | null>;
}
