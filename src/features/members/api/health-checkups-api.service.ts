import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take, tap } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { MemberHealthCheckup } from '../records/member-health-checkup';

@Injectable()
export class HealthCheckupsApiService extends ReadApiService<MemberHealthCheckup> {
  readonly endpoint = 'health-checkups';
  readonly model = MemberHealthCheckup;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 300_000;

  create(checkup: MemberHealthCheckup): Observable<MemberHealthCheckup> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, checkup.inCreateFormat)),
      tap(() => this.clearCache()),
      map((answer) => new MemberHealthCheckup(answer)),
    );
  }
}
