import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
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
    const { parameters: params } = createDataGridOptions(withoutPagination);
    return this.buildUrl(`${id}/files`).pipe(
      switchMapToEnd((url) =>
        this.get<PagedResponse>(url, { headers, params }, this.cacheExpiration, configuration.clearCacheBeforeRequest),
      ),
      this.toArrayOf(DocumentFile),
    );
  }
}
