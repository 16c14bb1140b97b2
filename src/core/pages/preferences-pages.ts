import type { PageDescriptors } from './page-descriptor';

export const PREFERENCES_PAGES = {
  index: { id: 'tarnfold_member_app.modules.preferences.pages/preferences_index.val', relativePath: 'preferences' },
} as const satisfies PageDescriptors;
