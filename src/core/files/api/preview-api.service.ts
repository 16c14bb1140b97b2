import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';

export interface PreviewLink {
  /** Under the club's server address: fetch it through the HTTP client. */
  previewLink: string;
  mimeType: string;
}

interface PreviewAnswer {
  preview_url: string;
  mime_type: string;
}

@Injectable()
export class PreviewApiService extends BaseApiService {
  readonly endpoint = 'file-previews';

  getPreviewLink(fileId: number): Observable<PreviewLink> {
    const headers = ignoreInterceptorsHeaders([SkipInterceptorHeader.statusCode]);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<PreviewAnswer>(url, { id: fileId }, { headers })),
      switchMap(({ preview_url, mime_type }) =>
        this.buildServerUrl(this.partAfterEndpoint(preview_url)).pipe(
          take(1),
          map((previewLink) => ({ previewLink, mimeType: mime_type })),
        ),
      ),
    );
  }

  private partAfterEndpoint(previewUrl: string): string {
    return previewUrl.slice(previewUrl.lastIndexOf(this.endpoint) + this.endpoint.length + 1);
  }
}
