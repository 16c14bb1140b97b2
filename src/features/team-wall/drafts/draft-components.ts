import type { Type } from '@angular/core';
import { REFERENCE_TYPE } from '@core/values/reference-type';

/** The element that shows a draft, by the kind of record that is being written. Its inputs are `draft` and `additionalData`. */
export const TARNFOLD_DYNAMIC_DRAFTS_COMPONENTS: Readonly<Partial<Record<number, () => Promise<Type<unknown>>>>> = {
  [REFERENCE_TYPE.post]: () => import('./post-draft.component').then((m) => m.PostDraftComponent),
};
