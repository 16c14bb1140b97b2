import type { Observable } from 'rxjs';

export type PhotoSource = 'camera' | 'gallery';

export abstract class CameraService {
  /** One photo, new or from the phone's gallery; null when the user gives up. */
  abstract obtainPhoto(source: PhotoSource): Observable<Blob | null>;
}
