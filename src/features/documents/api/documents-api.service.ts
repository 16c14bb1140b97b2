import { Injectable } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestOptions } from '@core/api/request-options';
import type { PagedResponse } from '@core/query/paged-response';
import { Document } from '../records/document';
import { DocumentFile } from '../records/document-file';

@Injectable()
export class DocumentsApiService extends ReadApiService<Document> {
  readonly endpoint = 'documents';
  readonly model = Document;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  /** All of them at once; the options say how to ask, never for what. */
  getDocumentFiles({ id }: Pick<Document, 'id'>, requestOptions?: RequestOptions): Observable<DocumentFile[]> {
    const { httpOptions, configuration } = this.coerceRequestOptions(requestOptions);
    const { headers } = httpOptions;
    return this.buildUrl(`${id}/files`).pipe(
      switchMap((url) =>
        this.get<PagedResponse>(url, { headers }, this.cacheExpiration, configuration.clearCacheBeforeRequest),
      ),
      this.toArrayOf(DocumentFile),
    );
  }
}
