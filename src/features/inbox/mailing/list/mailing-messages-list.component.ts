import { Component, ElementRef, ErrorHandler, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, map, skip, switchMap, take } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { reportFailure } from '@core/errors/report-failure';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { fillPathParams } from '@core/lib/fill-path-params';
import { inOwnTimeOnceSeen } from '@core/live/in-own-time';
import { MAILING_PAGE_IDS } from '@core/pages/mailing-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination } from '@core/query/data-grid-modifiers';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import type { CreatedItemsChange, UpdatedItemsChange } from '@data-grid/entity-list/list-changes';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { SkeletonPageComponent } from '@kit/skeleton-page/skeleton-page.component';
import { MailingMessagesApiService } from '../../api/mailing-messages-api.service';
import { MailingMessage } from '../../records/mailing-message';
import { UsersWsApiService } from '../../unread/users-ws-api.service';
import { MailingActionsService } from '../mailing-actions.service';
import { MailingMessageItemShellComponent } from '../message/mailing-message-item-shell.component';

/** How many of the newest are asked for when something has come. */
const NEWEST = 5;

/** The member's messages, kept up to date while the page is there. */
@Component({
  selector: 'qor-mailing-messages-list',
  imports: [
    EntityListShellComponent,
    MailingMessageItemShellComponent,
    NoResultsComponent,
    SkeletonPageComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-entity-list
      [allItemsModificationFunction$]="markedAsSeen"
      [createdItemsLoader]="newMessages"
      [dataLoader]="loadMessages"
      [emptyContentTpl]="empty"
      [loadingContentTpl]="loading"
      [options]="options"
      [recordTpl]="record"
      [updatedItemsLoader]="viewedMessages"
    />

    <ng-template let-message #record>
      <qor-mailing-message-item [mailingMessage]="message" (click)="open(message)" />
    </ng-template>
    <ng-template #loading><qor-skeleton-page /></ng-template>
    <ng-template #empty>
      <qor-no-results
        illustration="not-found-dualtone"
        [subTitle]="'modules.mailing/hints.no_messages.desc' | transloco"
        [title]="'modules.mailing/hints.no_messages.title' | transloco"
      />
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MailingMessagesListComponent {
  private readonly messages = inject(MailingMessagesApiService);
  private readonly actions = inject(MailingActionsService);
  private readonly router = inject(Router);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;
  private readonly unreadCount$ = inject(UsersWsApiService).currentMemberMailingMessagesCount$;
  private readonly detailPage = inject(PagesRegisterService).getRawPage(MAILING_PAGE_IDS.generalMailingMessageDetail);

  protected readonly options = createDataGridOptions();
  protected readonly loadMessages = (request: RequestOptions) => this.messages.getMailingMessageItemsData(request);

  protected readonly viewedMessages = (): Observable<UpdatedItemsChange<MailingMessage>> =>
    this.actions.mailingMessageViewed.pipe(
      map((id) => ({ items: [{ item: { id, was_seen_by_me: true } }], itemType: MailingMessage })),
    );

  protected readonly markedAsSeen = () =>
    this.actions.allMailingMessagesMarkedAsViewed.pipe(
      map(
        () => (shown: readonly MailingMessage[]) =>
          shown.map((message) => new MailingMessage({ ...message, was_seen_by_me: true })),
      ),
    );

  /** Each word about the counts may mean that something has come, also when the number is the same. */
  protected readonly newMessages = (): Observable<CreatedItemsChange<MailingMessage>> =>
    this.unreadCount$.pipe(
      skip(1),
      inOwnTimeOnceSeen(this.element),
      switchMap(() => this.loadNewest()),
      map((messages) => ({
        items: messages.map((item) => ({ item })),
        ignoreAlreadyExistingItems: true,
        areNewestOnly: true,
      })),
    );

  protected open({ id }: MailingMessage): void {
    if (this.detailPage) void this.router.navigateByUrl(fillPathParams(this.detailPage.absolutePath, id));
  }

  private loadNewest(): Observable<readonly MailingMessage[]> {
    const options = createDataGridOptions(withPagination(NEWEST));
    return this.messages.getMailingMessageItemsData({ ...QUIET_REQUEST, options, clearCacheBeforeRequest: true }).pipe(
      take(1),
      map(({ data }) => data),
      reportFailure(this.errorHandler),
    );
  }
}
