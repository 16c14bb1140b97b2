import { type Signal, computed, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { routeFragment } from '@core/pages/route-values';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import type { FragmentTabItem } from '@kit/fragment-tabs/fragment-tab-item';
import { EventFilterProperty } from '../records/event-filter-property';
import { EventsTimeScope } from '../records/events-time-scope';

export interface EventsTimeScopeTabs {
  tabs: FragmentTabItem[];
  scope: Signal<EventsTimeScope>;
  /** The next event first, or the latest. */
  sorter: Signal<DataGridSorter>;
}

/** The tabs of a page that lists events; the page's address names the chosen one. */
export function eventsTimeScopeTabs(): EventsTimeScopeTabs {
  const translations = inject(TranslocoService);
  const fragment = routeFragment();
  const scope = computed(() => (fragment() === EventsTimeScope.past ? EventsTimeScope.past : EventsTimeScope.present));
  return {
    scope,
    sorter: computed(() => {
      const sorter = new DataGridSorter();
      sorter.resolveItem(EventFilterProperty.range_from, scope() === EventsTimeScope.past ? 'descend' : 'ascend');
      return sorter;
    }),
    tabs: [
      {
        value: EventsTimeScope.present,
        title$: translations.selectTranslate<string>('modules.events/tabs.labels.present.val'),
      },
      {
        value: EventsTimeScope.past,
        title$: translations.selectTranslate<string>('modules.events/tabs.labels.past.val'),
      },
    ],
  };
}
