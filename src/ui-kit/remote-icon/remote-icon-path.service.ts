import type { SafeUrl } from '@angular/platform-browser';
import type { Observable } from 'rxjs';

/** Where to find an icon that a club has given to its data. */
export abstract class RemoteIconPathService {
  /** An address for image elements, or null when the icon can't be had. */
  abstract getRemoteIconPath$(iconId: string, color: string): Observable<SafeUrl | null>;
}
