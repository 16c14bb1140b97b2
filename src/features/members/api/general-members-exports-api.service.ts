import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';

interface ExportedFile {
  url: string;
  preview_url: string;
}

@Injectable()
export class GeneralMembersExportsApiService extends BaseApiService {
  readonly endpoint = 'exports/members';

  /** The link of a PDF. */
  exportMembershipConfirmation(memberId: number, { usePreviewLink = false } = {}): Observable<string> {
    const body = { type: 'membership_confirmation', format: { type: 'pdf' }, parameters: null };
    return this.buildUrl(memberId).pipe(
      take(1),
      switchMap((url) => this.httpClient.post<ExportedFile>(url, body)),
      map(({ url, preview_url }) => (usePreviewLink ? preview_url : url)),
    );
  }
}
