import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take, tap } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { MemberHealthCheckup } from '../records/member-health-checkup';

@Injectable()
export class HealthCheckupsApiService extends ReadApiService<MemberHealthCheckup> {
  readonly endpoint = 'health-checkups';
  readonly model = MemberHealthCheckup;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 300_000;

  create(checkup: MemberHealthCheckup, requestOptions?: RequestOptions): Observable<MemberHealthCheckup> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, checkup.inCreateFormat, httpOptions)),
      tap(() => this.clearCache()),
      map((answer) => new MemberHealthCheckup(answer)),
    );
  }
}
