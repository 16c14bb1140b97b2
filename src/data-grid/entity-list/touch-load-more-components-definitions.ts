/*
 * Ties the endless list of records to the phone component, whose code is fetched by dynamic import
 * when the loader runs.
 */
import type { VersatileComponentLoader } from '@kit/versatile/versatile-component-data';
import { LoadMoreKind } from './versatile-load-more-component-definitions.token';

/** Endless lists as they look on a phone. */
export const touchLoadMoreComponentsDefinitions: Readonly<Record<LoadMoreKind, VersatileComponentLoader>> = {
  [LoadMoreKind.entityList]: () =>
    import('./entity-list.component').then((m) => ({ component: m.EntityListComponent })),
};
