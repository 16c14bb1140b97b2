import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, defer, of, throwError } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { MemberAccountTransaction } from '@features/payments/records/member-account-transaction';
import type { BulkActionAnswer } from './bulk-actions-api.service';
import { BulkChangesService } from './bulk-changes.service';
import type { BulkOperationRequest } from './bulk-operation-request';
import { AddTagsBulkOperation, CreateMemberAccountTransactionsBulkOperation } from './member-bulk-operations';
import { type Standing, MemberStandingsService } from './member-standings.service';
import { MembersBulkActionsApiService } from './members-bulk-actions-api.service';

const IDS = [201, 202, 203];
const LOST = throwError(() => new HttpErrorResponse({ status: 0 }));

const account = (first: number, last: number, sum: number): Standing => ({
  counts: new Map([
    [201, first],
    [203, last],
  ]),
  sum,
});
const BEFORE = account(4, 0, 100);

describe('changes for many members', () => {
  const booking = new CreateMemberAccountTransactionsBulkOperation(
    IDS,
    new MemberAccountTransaction({ name: 'Prize', type: 0, amount: { value: 20 }, member_account_id: 1 }),
  );
  const tags = new AddTagsBulkOperation(IDS, { member_tag_ids: [4] });
  const send = vi.fn<() => Observable<BulkActionAnswer>>();
  const confirm = vi.fn(() => EMPTY);
  const warn = vi.fn(() => EMPTY);
  let looks: Observable<Standing>[];

  /** The ids that it has worked for, or "failed". */
  function change(request: BulkOperationRequest): unknown {
    let outcome: unknown;
    TestBed.inject(BulkChangesService)
      .change(request)
      .subscribe({ next: (answer) => (outcome = answer?.ids), error: () => (outcome = 'failed') });
    return outcome;
  }

  beforeEach(() => {
    for (const mock of [send, confirm, warn]) mock.mockClear();
    const look$ = defer(() => (looks.length > 1 ? looks.shift() : looks[0]) ?? EMPTY);
    TestBed.configureTestingModule({
      providers: [
        BulkChangesService,
        { provide: ConfirmService, useValue: { confirm, confirmWithSingleButton: warn } },
        { provide: MembersBulkActionsApiService, useValue: { send, announce: () => undefined } },
        { provide: MemberStandingsService, useValue: { find: () => look$ } },
      ],
    });
  });

  it.each<[what: string, now: Standing, answer$: Observable<BulkActionAnswer>, outcome: unknown, warnings: number]>([
    ['those whom the answer leaves out got nothing', account(5, 1, 140), of({ ids: [201, 203] }), [201, 203], 0],
    ['a lost answer, and all have it', account(5, 1, 140), LOST, IDS, 0],
    ['sent twice by the browser', account(6, 2, 180), of({ ids: IDS }), IDS, 1],
    ['somebody else has booked as much for one of them', account(5, 0, 120), LOST, 'failed', 0],
    ['somebody else has booked as much beside it', account(6, 1, 160), of({ ids: IDS }), IDS, 0],
  ])('bookings: %s', (_, now, answer$, outcome, warnings) => {
    looks = [of(BEFORE), of(now)];
    send.mockReturnValue(answer$);
    expect(change(booking)).toEqual(outcome);
    expect(warn).toHaveBeenCalledTimes(warnings);
  });

  it('ask before they book again what may stand there already', () => {
    looks = [of(BEFORE), of(account(5, 0, 120))];
    send.mockReturnValue(LOST);
    change(booking);
    change(booking);
    expect(confirm).toHaveBeenCalledTimes(1);
    expect(send).toHaveBeenCalledTimes(1);
  });

  it('need no look where a second time does no harm', () => {
    looks = [LOST];
    send.mockReturnValue(of({ ids: [201] }));
    expect(change(tags)).toEqual([201]);
    expect(change(booking)).toBe('failed');
    expect(send).toHaveBeenCalledTimes(1);
  });
});
