import { Component, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { map } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { EventSpecificType } from '../records/event-specific-type';

const { simpleEvent, application, nomination, organizing } = EventSpecificType;

const LINKS: readonly { type: EventSpecificType; icon: string; label: string }[] = [
  { type: simpleEvent, icon: 'app-calendar', label: 'modules.events/labels.all_events.val' },
  {
    type: application,
    icon: 'app-e-application',
    label: 'modules.events/specific_types.labels.application_plural.val',
  },
  { type: nomination, icon: 'app-nomination', label: 'modules.events/specific_types.labels.nomination_plural.val' },
  { type: organizing, icon: 'app-organizing', label: 'modules.events/specific_types.labels.organizing_plural.val' },
];

/** Leads to the lists of events by kind. */
@Component({
  selector: 'qor-purpose-events-pages-navigation',
  imports: [DynamicActionListComponent],
  template: `<qor-dynamic-action-list [items]="items" />`,
})
export class PurposeEventsPagesNavigationComponent {
  private readonly translations = inject(TranslocoService);
  private readonly pages = inject(PagesRegisterService);

  protected readonly items = LINKS.map(({ type, icon, label }): DynamicActionListItem => {
    const page = this.pages.getRawPage(EVENTS_PAGES.generalPurposeEventsIndex);
    return {
      type: 'pageLink',
      label$: this.translations.selectTranslate(label),
      icon: { name: icon, color: 'secondary' },
      link: page && fillPathParams(page.absolutePath, type),
      isAvailable$: this.pages.get(EVENTS_PAGES.generalPurposeEventsIndex).pipe(map((available) => !!available)),
    };
  });
}
