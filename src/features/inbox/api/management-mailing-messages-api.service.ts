import { Injectable } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { dataOf } from '@core/api/base-api.service';
import { CrudApiService } from '@core/api/crud-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import type { PagedResponse } from '@core/query/paged-response';
import { MailingMessage } from '../records/mailing-message';
import type { MailingMessageDuplicateRequest } from '../records/mailing-message-duplicate-request';
import { MailingRecipient } from '../records/mailing-recipient';

const RECIPIENTS_KEPT_FOR = 300_000;

/** The letters of the club as its administration writes and sends them. */
@Injectable()
export class ManagementMailingMessagesApiService extends CrudApiService<MailingMessage> {
  readonly endpoint = 'management/mailing-messages';
  readonly model = MailingMessage;

  sendMailingMessage(id: number): Observable<MailingMessage> {
    return this.act(id, { action: 'send' });
  }

  duplicateMailingMessage(request: MailingMessageDuplicateRequest): Observable<MailingMessage> {
    return this.act(request.id, { action: 'duplicate', params: request.inCreateFormat });
  }

  getMailingMessageRecipients(id: number, request?: RequestOptions): Observable<PagedResponse<MailingRecipient>> {
    const { httpOptions } = this.coerceRequestOptions(request);
    return this.buildUrl(`${id}/recipients`).pipe(
      switchMapToEnd((url) => this.get<PagedResponse>(url, httpOptions, RECIPIENTS_KEPT_FOR)),
      map((answer) => ({ meta: answer.meta, data: dataOf(answer).map((item) => new MailingRecipient(item)) })),
    );
  }

  getMailingMessageRecipientsCount(id: number): Observable<number> {
    return this.buildUrl(`${id}/recipients/count`).pipe(
      switchMapToEnd((url) => this.get<{ count: number }>(url, {}, RECIPIENTS_KEPT_FOR)),
      map(({ count }) => count),
    );
  }

  private act(id: number, body: object): Observable<MailingMessage> {
    return this.change(id, undefined, (url, http) => this.httpClient.post(url, body, http)).pipe(
      map((answer) => this.initializeModel(answer)),
    );
  }
}
