import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

export const MEMBER_ACCOUNTS_PAGES = {
  generalMemberAccountsIndex: {
    id: 'modules.member_accounts.pages/general_member_accounts_index.val',
    relativePath: 'member-accounts',
  },
  generalMemberAccountsDetail: {
    id: 'modules.member_accounts.pages/general_member_account_detail.val',
    relativePath: ':memberAccountId',
    paramValidators: { memberAccountId: RouteParamValidators.positiveNumber },
  },
} as const satisfies PageDescriptors;

export const MEMBER_ACCOUNTS_PAGE_IDS = pageIdsOf(MEMBER_ACCOUNTS_PAGES);
