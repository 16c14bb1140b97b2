/*
 * Maps each kind to a function that delivers its component when called. Three components are
 * imported at the top and arrive together with this map; the other ten sit behind a dynamic
 * import, which fetches the code at the first call and resolves to the same module afterwards. The
 * Record type makes the compiler refuse a map that lacks a kind.
 */
import { TouchButtonComponent } from '@kit/button/touch-button.component';
import { TouchResultPageComponent } from '@kit/result-page/touch-result-page.component';
import { TouchSpinnerComponent } from '@kit/spinner/touch-spinner.component';
import type { VersatileComponentLoader } from './versatile-component-data';
import { VersatileKind } from './versatile-kind';

/** The kit as it looks on a phone. The code of an element is loaded with the first one that is shown. */
export const touchComponentsDefinitions: Readonly<Record<VersatileKind, VersatileComponentLoader>> = {
  // The async arrow wraps a class that is already here in a promise, so that callers await it like
  // the others.
  [VersatileKind.button]: async () => ({ component: TouchButtonComponent }),
  [VersatileKind.spinner]: async () => ({ component: TouchSpinnerComponent }),
  // The path is a literal inside import() so that a bundler can split the component off; a static
  // import of the same file would pull it back in.
  [VersatileKind.skeleton]: () =>
    import('@kit/skeleton/touch-skeleton.component').then((m) => ({ component: m.TouchSkeletonComponent })),
  [VersatileKind.cardLink]: () =>
    import('@kit/card-link/touch-card-link.component').then((m) => ({ component: m.TouchCardLinkComponent })),
  [VersatileKind.title]: () =>
    import('@kit/title/touch-title.component').then((m) => ({ component: m.TouchTitleComponent })),
  [VersatileKind.badge]: () =>
    import('@kit/badge/touch-badge.component').then((m) => ({ component: m.TouchBadgeComponent })),
  [VersatileKind.thumbnail]: () =>
    import('@kit/thumbnail/touch-thumbnail.component').then((m) => ({ component: m.TouchThumbnailComponent })),
  [VersatileKind.tabs]: () =>
    import('@kit/tabs/touch-tabs.component').then((m) => ({ component: m.TouchTabsComponent })),
  [VersatileKind.dynamicValueList]: () =>
    import('@kit/dynamic-value-list/touch-dynamic-value-list.component').then((m) => ({
      component: m.TouchDynamicValueListComponent,
    })),
  [VersatileKind.dynamicDataSet]: () =>
    import('@kit/dynamic-data-set/touch-dynamic-data-set.component').then((m) => ({
      component: m.TouchDynamicDataSetComponent,
    })),
  [VersatileKind.fileItem]: () =>
    import('@kit/file-item/touch-file-item.component').then((m) => ({ component: m.TouchFileItemComponent })),
  [VersatileKind.resultPage]: async () => ({ component: TouchResultPageComponent }),
  [VersatileKind.fulltextListbox]: () =>
    import('@kit/fulltext-listbox/fulltext-listbox.component').then((m) => ({
      component: m.FulltextListboxComponent,
    })),
};
