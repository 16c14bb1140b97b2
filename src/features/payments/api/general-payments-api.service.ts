import { Injectable, inject } from '@angular/core';
import {
  type Observable,
  type OperatorFunction,
  catchError,
  defaultIfEmpty,
  map,
  of,
  switchMap,
  take,
  tap,
  throwError,
} from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { type RequestOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { orGoOnWith } from '@core/errors/or-go-on-with';
import { QrCodeImage } from '@core/files/records/qr-code-image';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import type { PagedResponse } from '@core/query/paged-response';
import { MEMBER_ACCOUNT_BALANCES, MEMBER_ACCOUNT_ENDPOINTS } from '../member-account-endpoints';
import type { MoneyAccount } from '../records/money-account';
import type { PayWithMemberAccount } from '../records/pay-with-member-account';
import { Payment } from '../records/payment';
import { PaymentServiceRequest } from '../records/payment-service-request';
import { PaymentTransaction } from '../records/payment-transaction';
import { MoneyAccountsApiService } from './money-accounts-api.service';

const MONEY_ACCOUNT = 'money_account';

/**
 * Payments as the member sees them. Whoever asks for the relation `money_account` gets it from the list of accounts,
 * which is read once an hour, and not from the gateway with every payment.
 */
@Injectable()
export class GeneralPaymentsApiService extends ReadApiService<Payment> {
  readonly endpoint = 'payments';
  readonly model = Payment;

  private readonly moneyAccounts = inject(MoneyAccountsApiService);
  private readonly storages = inject(StorageProviderService);

  override getSingle(id: number, requestOptions?: RequestOptions): Observable<Payment> {
    const answer$ = super.getSingle(id, this.cloneAndUpdateParams(requestOptions));
    return this.appendRelatedMoneyAccounts(answer$, requestOptions, (payment) => [payment], needsAccount);
  }

  override getAll(requestOptions?: RequestOptions): Observable<Payment[]> {
    const answer$ = super.getAll(this.cloneAndUpdateParams(requestOptions));
    return this.appendRelatedMoneyAccounts(answer$, requestOptions, (payments) => payments);
  }

  override getAllWithMeta(requestOptions?: RequestOptions): Observable<PagedResponse<Payment>> {
    const answer$ = super.getAllWithMeta(this.cloneAndUpdateParams(requestOptions));
    return this.appendRelatedMoneyAccounts(answer$, requestOptions, ({ data }) => data);
  }

  /** For the unpaid amount. Null when there is none, for whatever reason: the caller has other ways to show it. */
  getPaymentQrCode(paymentId: number, size?: number): Observable<QrCodeImage | null> {
    return this.buildUrl(`${paymentId}/qr-codes/unpaid`).pipe(
      take(1),
      switchMap((url) =>
        this.httpClient.get(url, {
          params: size === undefined ? {} : { size },
          headers: ignoreInterceptorsHeaders(SKIP_FEEDBACK_INTERCEPTOR_HEADERS),
        }),
      ),
      map((answer) => new QrCodeImage(answer)),
      catchError(() => of(null)),
      defaultIfEmpty(null),
    );
  }

  payPaymentWithMemberAccount(paymentId: number, payment: PayWithMemberAccount): Observable<PaymentTransaction> {
    return this.buildUrl(`${paymentId}/payment-transactions`).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, payment.inCreateFormat)),
      tap(() => this.forgetBalances()),
      map((answer) => new PaymentTransaction(answer)),
    );
  }

  /** What was spent must not be offered again: all that knows balances and debts is asked for anew. */
  private forgetBalances(): void {
    this.storages.releaseStorage(MEMBER_ACCOUNT_BALANCES);
    for (const endpoint of ['members', ...MEMBER_ACCOUNT_ENDPOINTS]) this.apiCache.clearEndpoint(endpoint);
  }

  getPaymentPaymentServiceRequests(
    paymentId: number,
    requestOptions?: RequestOptions,
  ): Observable<PaymentServiceRequest[]> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(`${paymentId}/payment-service-requests`).pipe(
      switchMapToEnd((url) => this.httpClient.get<PagedResponse>(url, { headers: httpOptions.headers })),
      this.toArrayOf(PaymentServiceRequest),
    );
  }

  /** The same request without the relation that the gateway isn't asked for. */
  private cloneAndUpdateParams(requestOptions?: RequestOptions): RequestOptions | undefined {
    if (!this.wantsMoneyAccounts(requestOptions)) return requestOptions;
    const { configuration } = this.coerceRequestOptions(requestOptions);
    const { options } = configuration;
    const others = options?.withRelations?.filter((name) => name !== MONEY_ACCOUNT) ?? [];
    return { ...configuration, options: options && modifyDataGridOptions(options, withRelations(others)) };
  }

  private wantsMoneyAccounts(requestOptions?: RequestOptions): boolean {
    const { options } = this.coerceRequestOptions(requestOptions).configuration;
    return !!options?.withRelations?.includes(MONEY_ACCOUNT);
  }

  private appendRelatedMoneyAccounts<T>(
    answer$: Observable<T>,
    requestOptions: RequestOptions | undefined,
    paymentsOf: (answer: T) => readonly Payment[],
    needsAccount: (answer: T) => boolean = () => false,
  ): Observable<T> {
    if (!this.wantsMoneyAccounts(requestOptions)) return answer$;
    return answer$.pipe(
      switchMap((answer) => {
        const payments = paymentsOf(answer);
        if (!payments.length) return of(answer);
        return this.moneyAccounts.getAll().pipe(
          take(1),
          needsAccount(answer) ? orNoneWhenRefused : orGoOnWith([]),
          map((accounts) => {
            for (const payment of payments) {
              payment.money_account = accounts.find(({ id }) => id === payment.money_account_id);
            }
            return answer;
          }),
        );
      }),
    );
  }
}

/** Nobody could pay it without. */
function needsAccount({ isPaid, isCancelled, money_account_id }: Payment): boolean {
  return !isPaid && !isCancelled && !!money_account_id;
}

/** The next try would be refused, too. */
const orNoneWhenRefused: OperatorFunction<MoneyAccount[], MoneyAccount[]> = catchError((error: unknown) =>
  isWithoutAnswer(error) ? throwError(() => error) : of([]),
);
