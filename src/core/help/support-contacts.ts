import { helpSettings } from '@environments/help-settings';

export const SUPPORT_CONTACTS = { support: helpSettings.supportEmail } as const;
