/** Pages of club administration, which this app doesn't have. */
export const BANNERS_PAGE_IDS = {
  managementSettingsBannersIndex: 'modules.banners.pages/settings_banners_index.val',
  managementSettingsBannersArchivedIndex: 'modules.banners.pages/settings_archived_banners_index.val',
} as const;
