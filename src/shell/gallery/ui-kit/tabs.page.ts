import { Component } from '@angular/core';
import { of } from 'rxjs';
import { BadgeComponent } from '@kit/badge/badge.component';
import type { FragmentTabItem } from '@kit/fragment-tabs/fragment-tab-item';
import { FragmentTabsComponent } from '@kit/fragment-tabs/fragment-tabs.component';
import { StatisticComponent } from '@kit/statistics/statistic.component';
import { StatisticsComponent } from '@kit/statistics/statistics.component';
import type { TabItem } from '@kit/tabs/tab-item';
import { TabsComponent } from '@kit/tabs/tabs.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const fragmentTab = (value: string, title: string, count = 0): FragmentTabItem => ({
  value,
  title$: of(title),
  badgeValue$: of(count),
});

@Component({
  selector: 'qor-gallery-tabs',
  imports: [
    BadgeComponent,
    FragmentTabsComponent,
    GalleryExampleComponent,
    StatisticComponent,
    StatisticsComponent,
    TabsComponent,
  ],
  template: `
    <qor-gallery-example heading="Two sections of a page">
      <qor-fragment-tabs [tabs]="payments" />
    </qor-gallery-example>

    <qor-gallery-example heading="More sections than fit">
      <qor-fragment-tabs [tabs]="event" />
    </qor-gallery-example>

    <qor-gallery-example heading="Tabs that lead to other pages">
      <qor-tabs activeTabId="notifications" [preserveActiveTabId]="true" [tabs]="inbox" />
    </qor-gallery-example>

    <qor-gallery-example heading="Badges">
      <div class="row">
        @for (color of colors; track color) {
          <qor-badge [qorAtom]="color">{{ color.length }}</qor-badge>
        }
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="Figures">
      <qor-statistics [useFragmentTabs]="true">
        <qor-statistic title="Unpaid" linkFragment="unpaid" suffix="CZK" value="12,400" [isActive]="true" />
        <qor-statistic title="Paid" linkFragment="paid" suffix="CZK" value="230,000" />
        <qor-statistic title="Overdue payments of former members" [value]="{ text: '3', atomType: 'danger' }" />
        <qor-statistic
          title="Members"
          link="/gallery/lists"
          suffix="in 12 teams"
          [suffixOnBottom]="true"
          [value]="184"
        />
      </qor-statistics>
    </qor-gallery-example>
  `,
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-2);
    }
  `,
})
export class TabsPage {
  protected readonly colors = ['secondary', 'dark', 'danger', 'success', 'warning', 'medium', 'light'] as const;
  protected readonly payments = [fragmentTab('new', 'Unpaid', 3), fragmentTab('history', 'History')];
  protected readonly event = [
    fragmentTab('information', 'Information'),
    fragmentTab('attendance', 'Attendance', 120),
    fragmentTab('attachments', 'Attachments', 2),
    fragmentTab('comments', 'Comments', 14),
  ];
  protected readonly inbox: TabItem[] = [
    { id: 'notifications', title$: of('Notifications'), link: '/gallery/tabs', badge$: of(250) },
    { id: 'mailing', title$: of('Mails'), link: '/gallery/menus', badge$: of(7) },
  ];
}
