import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { MAILING_PAGE_IDS } from '@core/pages/mailing-pages';
import { NOTIFICATIONS_PAGE_IDS } from '@core/pages/notifications-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { TabItem } from '@kit/tabs/tab-item';
import { UsersWsApiService } from '../unread/users-ws-api.service';

/** The two halves of the inbox, each with what is unread in it. */
@Injectable()
export class InboxTabsDataService {
  private readonly pages = inject(PagesRegisterService);
  private readonly translations = inject(TranslocoService);
  private readonly users = inject(UsersWsApiService);
  private readonly mailingPage = this.pages.getRawPage(MAILING_PAGE_IDS.generalMailingMessagesIndex);

  getInboxTabsData(): TabItem[] {
    return [
      {
        id: 'notifications',
        title$: this.translations.selectTranslate(NOTIFICATIONS_PAGE_IDS.generalNotificationsIndex),
        link: this.pages.getRawPage(NOTIFICATIONS_PAGE_IDS.generalNotificationsIndex)?.absolutePath,
        badge$: this.users.currentMemberNotificationsCount$,
      },
      {
        id: 'mailing',
        title$: this.translations.selectTranslate(MAILING_PAGE_IDS.generalMailingMessagesIndex),
        link: this.mailingPage?.absolutePath,
        isAvailable$: this.pages.resolvePageAvailability(this.mailingPage),
        badge$: this.users.currentMemberMailingMessagesCount$,
      },
    ];
  }
}
