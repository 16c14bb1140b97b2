/** Pages of the web version, which this app doesn't have. */
export const SIGNUPS_PAGE_IDS = {
  generalSignupDetail: 'modules.signups.pages/general_signup_detail.val',
} as const;
