/** Pages of club administration, which this app doesn't have. */
export const CLUB_ACCOUNTS_PAGE_IDS = {
  managementCreditsIndex: 'modules.club_accounts.pages/management_club_credits_index.val',
} as const;
