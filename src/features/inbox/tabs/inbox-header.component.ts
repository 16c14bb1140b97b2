import { Component, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { INBOX_PAGE_IDS } from '@core/pages/inbox-pages';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { TabsComponent } from '@kit/tabs/tabs.component';
import { InboxTabsDataModule } from './inbox-tabs-data.module';
import { InboxTabsDataService } from './inbox-tabs-data.service';

/** The top of both pages of the inbox, and the way from one to the other. */
@Component({
  selector: 'qor-inbox-header',
  imports: [InboxTabsDataModule, PageHeaderComponent, TabsComponent, TranslocoPipe],
  template: `
    <qor-page-header [title]="title | transloco">
      <qor-tabs [activeTabId]="activeTabId()" [preserveActiveTabId]="true" [tabs]="tabs" [useFullWidth]="true" />
    </qor-page-header>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class InboxHeaderComponent {
  readonly activeTabId = input.required<'notifications' | 'mailing'>();

  protected readonly title = INBOX_PAGE_IDS.inboxIndex;
  protected readonly tabs = inject(InboxTabsDataService).getInboxTabsData();
}
