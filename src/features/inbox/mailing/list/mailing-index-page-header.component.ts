import { Component, ElementRef, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { skip } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { inOwnTimeOnceSeen } from '@core/live/in-own-time';
import { MAILING_PAGE_IDS } from '@core/pages/mailing-pages';
import { ActionMenuService } from '@kit/action-sheet/action-menu.service';
import { ClickableIconComponent } from '@kit/clickable-icon/clickable-icon.component';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { MailingMessagesApiService } from '../../api/mailing-messages-api.service';
import { MailingUserViewRecordsService } from '../../api/mailing-user-view-records.service';
import { UsersWsApiService } from '../../unread/users-ws-api.service';
import { MailingActionsService } from '../mailing-actions.service';

/** How many messages there are and how many are unread, which can be changed at once. */
@Component({
  selector: 'qor-mailing-index-page-header',
  imports: [ClickableIconComponent, DotDividedTextComponent, TranslocoPipe],
  template: `
    @if (total.value()) {
      <qor-dot-divided-text [parts]="parts()" />
      @if (unread()) {
        <qor-clickable-icon
          icon="navigation-menu-vertical"
          [aria-label]="'shared/labels.options.val' | transloco"
          (click)="openMenu()"
        />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: var(--qor-touch-target);
    }

    :host:empty {
      display: none;
    }
  `,
})
export class MailingIndexPageHeaderComponent {
  private readonly messages = inject(MailingMessagesApiService);
  private readonly viewRecords = inject(MailingUserViewRecordsService);
  private readonly actions = inject(MailingActionsService);
  private readonly menus = inject(ActionMenuService);
  private readonly translations = inject(TranslocoService);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;
  private readonly unread$ = inject(UsersWsApiService).currentMemberMailingMessagesCount$;

  protected readonly unread = toSignal(this.unread$);
  protected readonly total = keepLoaded({
    load: () => this.messages.getMailingMessagesCount(),
    announced$: this.unread$.pipe(skip(1), inOwnTimeOnceSeen(this.element)),
  });

  protected readonly parts = computed(() => {
    const unread = this.unread();
    return [
      this.count('modules.mailing/labels.messages_count_variable.abbr', this.total.value() ?? 0),
      unread ? this.count('modules.mailing/labels.unread_messages_count_variable.abbr', unread) : null,
    ];
  });

  protected openMenu(): void {
    const title = this.translations.translate<string>(MAILING_PAGE_IDS.generalMailingMessagesIndex);
    const markAll = { title: 'modules.notifications/actions.mark_all_as_read.val', run: () => this.markAllAsRead() };
    this.menus.open(title, [markAll], 'shared/actions.back.val').subscribe();
  }

  /** The list doesn't wait for the gateway. */
  private markAllAsRead(): void {
    this.viewRecords.userViewedAllMailingMessages(UserViewRecordSource.manual).subscribe();
    this.actions.allMailingMessagesMarkedAsViewed.next();
  }

  private count(text: string, count: number): string {
    return this.translations.translate(text, { count });
  }
}
