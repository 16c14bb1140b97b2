import { Injectable } from '@angular/core';
import { type Observable, switchMap, take } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { SerializedEntity } from '@core/entity/base-entity';
import type { PagedResponse } from '@core/query/paged-response';
import { Payment } from '../records/payment';
import { PaymentGroup } from '../records/payment-group';

/** Payment groups, and the payments that are made from them. */
@Injectable()
export class PaymentGroupsApiService extends CrudApiService<PaymentGroup> {
  static readonly endpoint = 'management/payment-groups';

  readonly endpoint = PaymentGroupsApiService.endpoint;
  readonly model = PaymentGroup;

  generatePaymentsForMembers(groupId: number, memberIds: readonly number[]): Observable<Payment[]> {
    return this.generate(groupId, { member_ids: memberIds });
  }

  /** Positions that get their payers later. */
  generatePaymentsWithoutMembers({ id }: PaymentGroup, count: number): Observable<Payment[]> {
    return this.generate(id, { count });
  }

  generatePaymentForManualPayer(
    { id }: PaymentGroup,
    payer: { inCreateFormat?: SerializedEntity },
  ): Observable<Payment[]> {
    return this.generate(id, payer.inCreateFormat);
  }

  private generate(groupId: number, body: object | undefined): Observable<Payment[]> {
    return this.buildUrl(`${groupId}/payments`).pipe(
      take(1),
      switchMap((url) => this.httpClient.post<PagedResponse>(url, body)),
      this.toArrayOf(Payment),
    );
  }
}
