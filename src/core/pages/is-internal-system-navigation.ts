/** Set to true in the state of a navigation that the app itself started: forms with unsaved changes let it pass. */
export const IS_INTERNAL_SYSTEM_NAVIGATION = 'IS_INTERNAL_SYSTEM_NAVIGATION';
