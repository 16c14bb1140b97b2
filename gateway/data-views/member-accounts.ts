import type { Context } from '../core/context.ts';
import { memberAccountTransactions } from '../data/member-accounts.ts';
import type { DataView } from './data-view.ts';

/** What has come into the member accounts and gone out of them. */
export const memberAccountChanges: Pick<DataView<{ id: number }>, 'columns' | 'defaults' | 'name'> & {
  rows: (context: Context) => object[];
} = {
  name: 'member_accounts',
  columns: [
    { key: 'created_at', label: 'Day', type: 'DateTime' },
    { key: 'name', label: 'For', type: 'String' },
    { key: 'amount', label: 'Amount', type: 'Int' },
  ],
  defaults: { properties: ['created_at', 'name', 'amount'], sorts: ['-created_at'] },
  rows: ({ records }) => records(memberAccountTransactions).all(),
};
