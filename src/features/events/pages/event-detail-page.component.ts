import { Component, ElementRef, computed, effect, inject, signal, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/common';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, Subject, catchError, filter, map, merge, switchMap, take, throwError } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { isGone } from '@core/errors/is-gone';
import { fillPathParams } from '@core/lib/fill-path-params';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenShown } from '@core/lib/when-shown';
import { ACTIVE_PAGE_NATIVE_ELEMENT } from '@core/pages/active-page-native-element.token';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { routeFragment, routeId } from '@core/pages/route-values';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { returnsTo } from '@core/platform/app-returns';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { EntityAttachmentsComponent } from '@features/documents/attachments/entity-attachments.component';
import { ClubContentImageModule } from '@features/home/club-images/club-content-image.module';
import { ClubContentImagePlacement } from '@features/home/club-images/club-content-image-placement';
import { DialogIconComponent } from '@kit/dialog-icon/dialog-icon.component';
import type { FragmentTabItem } from '@kit/fragment-tabs/fragment-tab-item';
import { FragmentTabsComponent } from '@kit/fragment-tabs/fragment-tabs.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { EventAttendanceChooserComponent } from '../answer/event-attendance-chooser.component';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import { EventAttendanceListComponent } from '../attendants/event-attendance-list.component';
import { EventCommentsListComponent } from '../detail/event-comments-list.component';
import { EventDetailTab } from '../detail/event-detail-tab';
import { EventInformationComponent } from '../detail/event-information.component';
import { EventMenuService } from '../detail/event-menu.service';
import { EventsActionsService } from '../events-actions.service';
import { EventsUserViewRecordsModule, EventsUserViewRecordsService } from '../events-user-view-records.service';
import { newsOfEvents } from '../news-of-events';
import { EventModalFormsModule } from '../planning/event-modal-forms.module';
import type { Event } from '../records/event';
import { EventRelation } from '../records/event-relation';
import { EventItemComponent } from '../row/event-item.component';
import { followNames } from '../row/follow-names';

const TABS: readonly unknown[] = Object.values(EventDetailTab);

const EVENT = createDataGridOptions(
  withRelations([
    ...EventAttendanceChooserComponent.requiredRelations,
    EventRelation.related_place,
    EventRelation.comments_count,
    EventRelation.training_group_ids,
    EventRelation.team_ids,
    EventRelation.summary,
    EventRelation.attendance_saved_author,
    EventRelation.payment_groups,
    EventRelation.link,
    EventRelation.attachments,
    EventRelation.future_events_count,
    EventRelation.children_count,
    EventRelation.event_cancellation_type,
  ]),
);

/** One event; reached from the member's events or from a team. */
@Component({
  selector: 'qor-event-detail-page',
  imports: [
    ClubContentImageModule,
    DialogIconComponent,
    EntityAttachmentsComponent,
    EventAttendanceListComponent,
    EventCommentsListComponent,
    EventInformationComponent,
    EventItemComponent,
    EventModalFormsModule,
    EventsApiModule,
    EventsUserViewRecordsModule,
    FragmentTabsComponent,
    IonButtons,
    IonContent,
    LoadedComponent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPage" [title]="title | transloco">
      <ion-buttons slot="end">
        @if (event.value(); as event) {
          <qor-dialog-icon
            icon="navigation-menu-vertical"
            [label]="'shared/labels.options.val' | transloco"
            (click)="menu.open(event, outlet?.nativeEl).subscribe()"
          />
        }
      </ion-buttons>
      <qor-fragment-tabs [shownTab]="selectedTab()" [tabs]="tabs" />
    </qor-page-header>
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-loaded skeleton="textWithIcon" [of]="event">
        @if (event.value(); as event) {
          <qor-page-column>
            <qor-event-item iconSize="medium" [event]="event" [isDetailPage]="true" [names]="namesOf(event)" />
            @switch (selectedTab()) {
              @case ('information') {
                <qor-event-information [event]="event" [names]="namesOf(event)" />
              }
              @case ('attendance') {
                <qor-event-attendance-list [event]="event" />
              }
              @case ('comments') {
                <qor-event-comments-list [event]="event" />
              }
              @case ('attachments') {
                <qor-club-content-image *qorPlacement="placement" />
                <qor-entity-attachments [entity]="event" />
              }
            }
          </qor-page-column>
        }
      </qor-loaded>
    </ion-content>
  `,
  providers: [
    EventMenuService,
    {
      provide: ACTIVE_PAGE_NATIVE_ELEMENT,
      useFactory: () => (isTeamPage() ? undefined : inject(IonRouterOutlet, { optional: true })?.nativeEl),
    },
  ],
})
export class EventDetailPageComponent {
  private readonly eventsApi = inject(EventsApiService);
  private readonly actions = inject(EventsActionsService);
  private readonly viewRecords = inject(EventsUserViewRecordsService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly translations = inject(TranslocoService);
  private readonly refreshable = viewChild(RefreshableDirective);
  private readonly eventId = routeId('eventId');
  private readonly fragment = routeFragment();
  private readonly isShown = signal(true);
  private readonly shownAgain$ = new Subject<void>();

  protected readonly menu = inject(EventMenuService);
  protected readonly outlet = inject(IonRouterOutlet, { optional: true });
  protected readonly placement = ClubContentImagePlacement.GeneralEventDetail;
  protected readonly title = isTeamPage() ? TEAMS_PAGES.generalTeamEventDetail : EVENTS_PAGES.generalPurposeEventDetail;
  protected readonly parentPage = isTeamPage() ? TEAMS_PAGES.generalTeamsIndex : EVENTS_PAGES.generalEventsIndex;

  protected readonly event: Loaded<Event> = keepLoaded({
    params: this.eventId,
    refreshable: this.refreshable,
    load: (request, id) =>
      this.eventsApi
        .getSingleUnnamed(id, { ...request, options: EVENT })
        .pipe(catchError((error: unknown) => this.announceDeleted(error))),
    announced$: this.changes(),
  });
  private readonly event$ = toObservable(this.event.value);
  protected readonly namesOf = followNames(() => [this.event.value()].filter((event) => !!event));

  /** A page that lies beneath another one shows no tab, so that nothing there goes on working. */
  protected readonly selectedTab = computed(() => {
    if (!this.isShown()) return null;
    const fragment = this.fragment();
    const isEmpty = fragment === EventDetailTab.attachments && !this.event.value()?.attachments?.length;
    return TABS.includes(fragment) && !isEmpty ? (fragment as EventDetailTab) : EventDetailTab.information;
  });

  protected readonly tabs: readonly FragmentTabItem[] = [
    { value: EventDetailTab.information, title$: this.text('modules.events/detail_tabs.labels.info.val') },
    {
      value: EventDetailTab.attendance,
      title$: this.event$.pipe(
        switchMap((event) =>
          event?.isTraining
            ? this.text('modules.events/actions.show_training_event_attendance.val')
            : this.text('modules.events/actions.show_simple_event_presence.val'),
        ),
      ),
      isAvailable$: this.event$.pipe(
        map(
          (object) =>
            !!object &&
            this.permissions.canActiveMember({
              object,
              permission: 'access',
              relatedObjectType: REFERENCE_TYPE.attendance,
            }),
        ),
      ),
    },
    {
      value: EventDetailTab.attachments,
      title$: this.text('shared/labels.attachments.val'),
      isAvailable$: this.event$.pipe(map((event) => !!event?.attachments?.length)),
      badgeValue$: this.event$.pipe(map((event) => event?.attachments?.length)),
    },
    {
      value: EventDetailTab.comments,
      title$: this.text('modules.events/detail_tabs.labels.comments.val'),
      badgeValue$: this.event$.pipe(map((event) => event?.comments_count)),
    },
  ];

  constructor() {
    effect(() => {
      const id = this.eventId();
      if (id) this.viewRecords.userViewedEvent(id, UserViewRecordSource.manual);
    });
    this.leaveWhenDeleted();
  }

  ionViewWillEnter(): void {
    if (!this.isShown()) this.shownAgain$.next();
    this.isShown.set(true);
  }

  ionViewDidLeave(): void {
    this.isShown.set(false);
  }

  private text(key: string) {
    return this.translations.selectTranslate<string>(key);
  }

  /** Somebody may have deleted what is on the screen, or have done so here and not been heard. */
  private announceDeleted(error: unknown): Observable<never> {
    const event = this.event.value();
    if (!event || !isGone(error)) return throwError(() => error);
    this.actions.eventsDeleted.next([event]);
    return EMPTY;
  }

  /** Back in the same tab, which would go on leading to what is gone. Whoever has gone on isn't called back. */
  private leaveWhenDeleted(): void {
    const page = inject<ElementRef<Element>>(ElementRef).nativeElement;
    const navigation = inject(NavController);
    const teamId = inject(ActivatedRoute).snapshot.paramMap.get('teamId');
    const list = inject(PagesRegisterService).getRawPage(
      teamId ? TEAMS_PAGES.generalTeamDashboard : EVENTS_PAGES.generalEventsIndex,
    );
    this.actions.eventsDeleted
      .pipe(
        filter((events) => events.some(({ id }) => id === this.eventId())),
        take(1),
        switchMap(() => whenShown(page)),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (list) void navigation.navigateBack(fillPathParams(list.absolutePath, teamId), { replaceUrl: true });
      });
  }

  /** Of this event, or of who comes to it. */
  private changes(): Observable<unknown> {
    const { actions } = this;
    const isThis = (id: number | null | undefined) => id === this.eventId();
    return merge(
      actions.attendanceChanged$.pipe(filter(isThis)),
      actions.eventAttendanceOpened.pipe(filter(({ eventId }) => isThis(eventId))),
      actions.eventsUpdated.pipe(filter((events) => events.some(({ id }) => isThis(id)))),
      newsOfEvents(),
      // Not everybody is told when a training is moved or deleted.
      merge(returnsTo(inject<ElementRef<Element>>(ElementRef).nativeElement), this.shownAgain$),
    );
  }
}

const isTeamPage = (): boolean => inject(ActivatedRoute).snapshot.paramMap.has('teamId');
