import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { Member } from '@features/members/records/member';
import { MemberAccountTransaction } from '@features/payments/records/member-account-transaction';
import {
  AddTagsBulkOperation,
  CreateMemberAccountTransactionsBulkOperation,
  DeleteMembersBulkOperation,
  UpdateBulkOperation,
} from './member-bulk-operations';

const filters = [{ f: ['id'], o: 'in', v: [5, 3] }];

describe('bulk operations', () => {
  const from = new Date(2024, 4, 10);
  const cases: [name: string, request: { inCreateFormat: object }, body: object][] = [
    [
      'each member once',
      new AddTagsBulkOperation([5, 3, 5], { member_tag_ids: [1] }),
      { operation: 'add:tags', filters, data: { member_tag_ids: [1] } },
    ],
    [
      'no data for a deactivation',
      new DeleteMembersBulkOperation([5, 3], null),
      { operation: 'delete', filters, data: null },
    ],
    [
      'only the fields that are set',
      new UpdateBulkOperation([5, 3], new Member({ member_range: { from } })),
      { operation: 'update', filters, data: { member_range: { from: '2024-05-10' } } },
    ],
    [
      'both ends when both are cleared',
      new UpdateBulkOperation([5, 3], new Member({ member_range: { from: null, to: null } })),
      { operation: 'update', filters, data: { member_range: { from: null, to: null } } },
    ],
    [
      'an amount as a number',
      new CreateMemberAccountTransactionsBulkOperation(
        [5, 3],
        new MemberAccountTransaction({ name: 'Kit', type: 1, amount: { value: 4.5 }, member_account_id: 2 }),
      ),
      {
        operation: 'create:member-account-transactions',
        filters,
        data: { name: 'Kit', type: 1, amount: 4.5, member_account_id: 2 },
      },
    ],
  ];
  for (const [name, request, body] of cases) it(`send ${name}`, () => expect(request.inCreateFormat).toEqual(body));

  it('keep the filter that they were built from', () => {
    const filter = DataGridFilter.create([['age'], FilterOperator.LESS_THAN, 12]);
    const request = new DeleteMembersBulkOperation(filter, null);
    filter.removeAllFilters();
    expect(request.inCreateFormat).toEqual(
      expect.objectContaining({ filters: [{ f: ['age'], o: 'lt', v: 12 }] }) as object,
    );
  });
});
