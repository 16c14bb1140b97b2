import type { HttpClient } from '@angular/common/http';
import type { SafeUrl } from '@angular/platform-browser';
import type { Observable } from 'rxjs';

export interface ServerImageRequest {
  iconPath: string;
  /** Any value that names the image; without it nothing is kept. */
  iconIdentifier?: unknown;
  headers?: Record<string, string>;
  /** Decides whether the request passes the interceptor chain. */
  httpClient: HttpClient;
}

export abstract class ServerImageCacheService {
  /** An address for templates, or null when the image can't be had. */
  abstract getServerImage$(request: ServerImageRequest): Observable<SafeUrl | null>;
}
