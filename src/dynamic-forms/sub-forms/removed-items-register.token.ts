import { InjectionToken } from '@angular/core';

/** The form learns which items of its sub-forms the user has removed: nothing has to be right there. */
export interface RemovedItemsRegister {
  toggleRemovedItem(itemPath: string, removeButtonPath: string, isRemoved: boolean): void;
  /** For a field, or for a sub-form within the item. */
  isInRemovedItem(path: string): boolean;
}

export const REMOVED_ITEMS_REGISTER = new InjectionToken<RemovedItemsRegister>('REMOVED_ITEMS_REGISTER');
