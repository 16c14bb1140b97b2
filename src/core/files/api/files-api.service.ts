import type { HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import type { FileRelationType } from '../file-relation-type';

/** Announces a file before its content is sent. */
export interface NewFile {
  type?: FileRelationType;
  size: number;
  filename: string;
  mime_type: string;
}

export interface CreatedFile {
  file_id: number;
  mime_type: string;
  /** Where `UploadApiService` sends the content. */
  uploadUrl: string;
}

type CreationAnswer = Omit<CreatedFile, 'uploadUrl'>;

@Injectable()
export class FilesApiService extends BaseApiService {
  readonly endpoint = 'files';

  create(file: NewFile, isSuccessToastSuppressed = false): Observable<CreatedFile> {
    const headers = ignoreInterceptorsHeaders(isSuccessToastSuppressed ? [SkipInterceptorHeader.statusCode] : []);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<CreationAnswer>(url, file, { headers, observe: 'response' })),
      map(readCreatedFile),
    );
  }

  delete(fileId: number): Observable<unknown> {
    return this.buildUrl(fileId).pipe(
      take(1),
      switchMap((url) => this.httpClient.delete(url)),
    );
  }
}

function readCreatedFile({ body, headers }: HttpResponse<CreationAnswer>): CreatedFile {
  const uploadUrl = headers.get('location');
  if (!body || !uploadUrl) throw new Error('The gateway named no address for the upload.');
  return { file_id: body.file_id, mime_type: body.mime_type, uploadUrl };
}
