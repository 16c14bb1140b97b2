import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { ConsentStatement } from '../records/consent-statement';

/** The acting member's answers to consents. */
@Injectable()
export class ConsentStatementsApiService extends CrudApiService<ConsentStatement> {
  readonly endpoint = 'consent-statements';
  readonly model = ConsentStatement;

  /** The token has to match `CONSENT_TOKEN_PATTERN`: it becomes a part of the address. */
  getByToken(token: string, requestOptions?: RequestOptions): Observable<ConsentStatement> {
    return this.getSingle(`token/${token}`, requestOptions);
  }

  /** Sends the e-mail with the link once more. */
  resendMail(id: number): Observable<ConsentStatement> {
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { send_mail: true })),
      map((answer) => new ConsentStatement(answer)),
    );
  }
}
