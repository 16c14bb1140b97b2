import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { pageItem } from '@features/home/profile-settings/page-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';

/** Pages that stand; each has its line as soon as there is something to see. */
const MANAGEMENT_PAGES = [
  MEMBERS_PAGE_IDS.managementMembersIndex,
  MEMBERS_PAGE_IDS.managementMembersRepresentatives,
  EVENTS_PAGES.managementEventsIndex,
  EVENTS_PAGES.managementSettingsEventCancellationTypesIndex,
];

/** The lists that the member looks after for the club; nothing for those who look after none. */
@Component({
  selector: 'qor-management-pages-list',
  imports: [DynamicActionListComponent, TranslocoPipe],
  template: `
    @if (items().length) {
      <qor-dynamic-action-list [heading]="'tarnfold/labels.management_segment.val' | transloco" [items]="items()" />
    }
  `,
})
export class ManagementPagesListComponent {
  protected readonly items = toSignal(
    inject(PagesRegisterService)
      .getPages(...MANAGEMENT_PAGES)
      .pipe(map((pages) => pages.map(pageItem))),
    { initialValue: [] },
  );
}
