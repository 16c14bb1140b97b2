import { InjectionToken, type Type } from '@angular/core';

/** What shows a list of items, with the inputs `items` and `heading`. Sub-forms hold such lists in their turn. */
export const DYNAMIC_FORM_ITEMS_COMPONENT = new InjectionToken<Type<unknown>>('DYNAMIC_FORM_ITEMS_COMPONENT');
