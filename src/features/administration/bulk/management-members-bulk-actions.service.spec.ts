import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, EMPTY, type Observable, of, throwError } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { ConfirmService } from '@core/platform/confirm.service';
import type { DataGridBulkAction } from '@data-grid/add-ons/bulk-actions/data-grid-bulk-action';
import { ManagementMemberTagsApiService } from '@features/members/api/management-member-tags-api.service';
import { MembersActionsService } from '@features/members/members-actions.service';
import { Member } from '@features/members/records/member';
import { MemberAccountTransaction } from '@features/payments/records/member-account-transaction';
import { ManagementTeamMembersApiService } from '@features/teams/api/management-team-members-api.service';
import type { ModalFormOptions } from '@forms/modal-form/modal-form-options';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import type { BulkActionAnswer } from './bulk-actions-api.service';
import type { BulkOperationRequest } from './bulk-operation-request';
import { ManagementMembersBulkActionsService } from './management-members-bulk-actions.service';
import { MembersBulkActionsApiService } from './members-bulk-actions-api.service';

const IDS = [201, 202, 203];

/** What each dialog gives, and what is sent for it. Every one has its line. */
const CASES: Record<string, [entered: unknown, operation: string, data: unknown]> = {
  'send_invitation.actions.send_invitation': [2, 'send:invitations', { recipients: 2 }],
  'watch_medical_checkup.actions.watch_medical_checkup': [
    false,
    'set:watch_health_checkup',
    { watch_health_checkup: false },
  ],
  'actions.enforce_personal_data_check': [
    { personalDataCheckDate: new Date(2027, 0, 5, 8) },
    'update',
    { manual_check_at: '2027-01-05 08:00:00' },
  ],
  'membership_date_ranges.actions.membership_date_ranges': [new Member({}), 'update', {}],
  'add_member_tags.actions.add_member_tags': [[4], 'add:tags', { member_tag_ids: [4] }],
  'remove_member_tags.actions.remove_member_tags': [[4], 'remove:tags', { member_tag_ids: [4] }],
  'add_to_team.actions.add_to_team': [5, 'add:team', { team_id: 5 }],
  'add_to_mailing_message.actions.add_to_mailing_message': [6, 'add:mailing_message', { mailing_message_id: 6 }],
  'add_to_payment_group.actions.add_to_payment_group': [
    { payment_group_id: 7, skip_existing: true },
    'add:payment_group',
    { payment_group_id: 7, skip_existing: true },
  ],
  'create_member_account_transaction.actions.create_member_account_transaction': [
    new MemberAccountTransaction({ name: 'Kit' }),
    'create:member-account-transactions',
    { name: 'Kit' },
  ],
  'deactivate.actions.deactivate': [undefined, 'delete', null],
};

describe('bulk actions on members', () => {
  let entered: unknown;
  let isCancelled = false;
  let answer$: Observable<BulkActionAnswer>;
  let sent: BulkOperationRequest[];
  let session$: BehaviorSubject<unknown>;

  beforeEach(() => {
    isCancelled = false;
    sent = [];
    session$ = new BehaviorSubject<unknown>({});
    const create$ = ({ afterSubmit$ }: ModalFormOptions) => (isCancelled ? EMPTY : afterSubmit$(entered));
    const executeAction = (request: BulkOperationRequest) => {
      sent.push(request);
      return answer$;
    };
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting({}),
        ManagementMembersBulkActionsService,
        { provide: ModalFormService, useValue: { create$ } },
        { provide: ConfirmService, useValue: { confirm: () => (isCancelled ? EMPTY : of(undefined)) } },
        { provide: MembersBulkActionsApiService, useValue: { executeAction } },
        { provide: GlobalPermissionsService, useValue: { canActiveMember$: () => of(true) } },
        { provide: AuthService, useValue: { currentSession$: session$ } },
        { provide: ManagementTeamMembersApiService, useValue: { clearCache: () => undefined } },
        {
          provide: ManagementMemberTagsApiService,
          useValue: { getAllWithMeta: () => of({ data: [], meta: { item_count: 1 } }) },
        },
      ],
    });
  });

  function offered(): DataGridBulkAction[][] {
    const lists: DataGridBulkAction[][] = [];
    TestBed.inject(ManagementMembersBulkActionsService)
      .getAvailableBulkActions()
      .subscribe((list) => lists.push(list));
    return lists;
  }

  it('all have their line here', () => {
    const names = (offered().at(-1) ?? []).map(({ title }) =>
      title.replace(/^modules\.members(\.bulk)?\/|\.val$/g, ''),
    );
    expect(names.sort()).toEqual(Object.keys(CASES).sort());
  });

  it.each(Object.entries(CASES))(
    '%s: half done, done to nobody, refused, cancelled',
    (name, [value, operation, data]) => {
      const action =
        offered()
          .at(-1)
          ?.find(({ title }) => title.includes(name))?.action ?? (() => EMPTY);
      const announced = vi.fn();
      const outcome = { next: vi.fn(), error: vi.fn() };
      TestBed.inject(MembersActionsService).membersBulkUpdated.subscribe(announced);
      entered = value;

      answer$ = of({ ids: [202] });
      action(IDS).subscribe(outcome);
      expect(sent[0].inCreateFormat).toEqual({ operation, filters: [{ f: ['id'], o: 'in', v: IDS }], data });
      expect(announced).toHaveBeenCalledExactlyOnceWith({ ids: [202] });
      expect(outcome.next).toHaveBeenCalledTimes(1);

      answer$ = of({ ids: [] });
      action(IDS).subscribe(outcome);
      expect(outcome.next).toHaveBeenCalledTimes(1);

      answer$ = throwError(() => new Error('refused'));
      action(IDS).subscribe(outcome);
      expect(outcome.error).toHaveBeenCalledTimes(1);

      isCancelled = true;
      action(IDS).subscribe(outcome);
      expect(sent).toHaveLength(3);
      expect(outcome.next).toHaveBeenCalledTimes(1);
      expect(announced).toHaveBeenCalledTimes(1);
    },
  );

  it('ask before anybody is billed who may have been billed already', () => {
    const confirm = vi.spyOn(TestBed.inject(ConfirmService), 'confirm');
    const bill = (...ids: number[]) =>
      offered()
        .at(-1)
        ?.find(({ title }) => title.includes('create_member_account_transaction'))
        ?.action(ids)
        .subscribe({ error: () => undefined });
    entered = new MemberAccountTransaction({ name: 'Kit' });
    answer$ = throwError(() => new HttpErrorResponse({ status: 504 }));
    bill(201, 202);
    answer$ = of({ ids: [202] });
    bill(203);
    expect(confirm).not.toHaveBeenCalled();
    bill(203, 202);
    expect(confirm).toHaveBeenCalledTimes(1);
    bill(202);
    expect(confirm).toHaveBeenCalledTimes(1);
    bill(201);
    expect(confirm).toHaveBeenCalledTimes(2);
  });

  it('wait for no count, and are offered anew only when the offer has changed', () => {
    const lists = offered();
    session$.next({});
    session$.next({ club: { configuration: { disable_bulk_invitation: true } } });
    expect(lists.map(({ length }) => length)).toEqual([9, 11, 10]);
  });

  it('stand without tags when those are lost', () => {
    const report = vi.fn();
    TestBed.overrideProvider(ErrorHandler, { useValue: { handleError: report } });
    TestBed.overrideProvider(ManagementMemberTagsApiService, {
      useValue: { getAllWithMeta: () => throwError(() => new Error('lost')) },
    });
    expect(offered()[0]).toHaveLength(9);
    expect(report).toHaveBeenCalledTimes(1);
  });
});
