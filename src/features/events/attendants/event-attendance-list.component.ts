import { Component, Injector, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { filter, finalize, map, switchMap } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { tellsFailures } from '@core/errors/tells-failures';
import { deepEqual } from '@core/lib/deep-equal';
import { groupByPath } from '@core/lib/group-by-path';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import {
  RelevantTeamMembersModule,
  RelevantTeamMembersService,
} from '@features/teams/api/relevant-team-members.service';
import { ButtonComponent } from '@kit/button/button.component';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective } from '@kit/detail-item/detail-item-templates';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { CanActiveMemberPipe } from '@session/permissions/can-active-member.pipe';
import { EventAttendanceDataModule, EventAttendanceDataService } from '../attendance/event-attendance-data.service';
import { EventRightsService } from '../attendance/event-rights.service';
import {
  TeamMemberToAttendanceMapperModule,
  TeamMemberToAttendanceMapperService,
} from '../attendance/team-member-to-attendance-mapper.service';
import { EventsActionsService } from '../events-actions.service';
import { EventsServicesModule } from '../events-services.module';
import { EventsUserViewRecordsModule, EventsUserViewRecordsService } from '../events-user-view-records.service';
import { EventModalFormsModule } from '../planning/event-modal-forms.module';
import { EventModalFormsService } from '../planning/event-modal-forms.service';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';
import { EventAttendanceItemListComponent } from './event-attendance-item-list.component';
import { EventAttendanceRole } from './event-attendance-role';
import { EventsModalFormsModule, EventsModalFormsService } from './events-modal-forms.service';
import { NotStatedAttendancesModalService } from './not-stated-attendances-modal.service';
import { SaveEventAttendanceItemComponent } from './save-event-attendance-item.component';

/** Who comes to an event; for its trainers everything that they do about it. */
@Component({
  selector: 'qor-event-attendance-list',
  imports: [
    ButtonComponent,
    CanActiveMemberPipe,
    DetailItemComponent,
    DetailItemContentDirective,
    DynamicActionListComponent,
    EventAttendanceDataModule,
    EventAttendanceItemListComponent,
    EventModalFormsModule,
    EventsModalFormsModule,
    EventsServicesModule,
    EventsUserViewRecordsModule,
    ListHeadingComponent,
    LoadedComponent,
    NoResultsComponent,
    RelevantTeamMembersModule,
    SaveEventAttendanceItemComponent,
    TeamMemberToAttendanceMapperModule,
    TranslocoPipe,
  ],
  template: `
    @if (event().has_started || event().attendance_saved_at) {
      <qor-save-event-attendance-item [event]="event()" />
    }
    @if (event().agenda) {
      <section>
        <qor-list-heading>{{ 'modules.events/labels.event_agenda.val' | transloco }}</qor-list-heading>
        <qor-detail-item [isClickable]="false">
          <div *qorDetailItemContent class="agenda">{{ event().agenda }}</div>
        </qor-detail-item>
      </section>
    }
    @let canSetAgenda = { object: event(), permission: 'can-set-agenda-of-event' } | qorCanActiveMember;
    @if (canUpdateAttendance() || canSetAgenda) {
      <div class="buttons">
        @if (canUpdateAttendance()) {
          <qor-button (click)="openManageAttendance()">{{
            'modules.events/attendance.actions.manage_attendance.val' | transloco
          }}</qor-button>
          @if (event().can_reopen_attendance) {
            <qor-button color="systemContrast" [isLoading]="isReopening()" (click)="openReopenAttendance()">{{
              'modules.events/attendance.actions.reopen.val' | transloco
            }}</qor-button>
          }
          <qor-button color="systemContrast" (click)="openAppendForm(roles.player, players())">{{
            'modules.events/attendance.actions.add_players.val' | transloco
          }}</qor-button>
          <qor-button color="systemContrast" (click)="openAppendForm(roles.organizer, organizers())">{{
            'modules.events/attendance.actions.add_organizers.val' | transloco
          }}</qor-button>
        }
        @if (canSetAgenda) {
          <qor-button color="systemContrast" (click)="openUpdateAgenda()">{{
            'modules.events/actions.update_event_agenda.val' | transloco
          }}</qor-button>
        }
      </div>
    }
    <qor-loaded skeleton="textWithIcon" [of]="stated">
      @if (stated.value(); as stated) {
        <qor-event-attendance-item-list
          [attendanceRole]="roles.player"
          [eventAttendances]="players()"
          [heading]="'modules.events/labels.attendance_list.val' | transloco"
          [statedEventAttendances]="stated"
        />
        <qor-event-attendance-item-list
          [attendanceRole]="roles.organizer"
          [eventAttendances]="organizers()"
          [heading]="'modules.events/labels.organizers.val' | transloco"
          [statedEventAttendances]="stated"
        />
        <qor-event-attendance-item-list
          [eventAttendances]="others()"
          [heading]="'modules.events/team_attendance_overview.labels.rest_event_types.title' | transloco"
          [statedEventAttendances]="stated"
        />
        @if (!stated.length) {
          <qor-no-results
            [subTitle]="'modules.events/hints.no_presence.desc' | transloco"
            [title]="'modules.events/hints.no_presence.title' | transloco"
          />
        }
        @if (showsExpected()) {
          <qor-dynamic-action-list [items]="expectedItems" />
        }
      }
    </qor-loaded>
  `,
  styles: `
    :host,
    qor-loaded {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
    }

    .buttons {
      display: grid;
      gap: var(--qor-space-2);
    }

    .agenda {
      overflow-wrap: anywhere;
      white-space: pre-line;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }
  `,
})
export class EventAttendanceListComponent {
  private readonly data = inject(EventAttendanceDataService);
  private readonly mapper = inject(TeamMemberToAttendanceMapperService);
  private readonly relevantTeamMembers = inject(RelevantTeamMembersService);
  private readonly rights = inject(EventRightsService);
  private readonly actions = inject(EventsActionsService);
  private readonly viewRecords = inject(EventsUserViewRecordsService);
  private readonly attendanceForms = inject(EventsModalFormsService);
  private readonly eventForms = inject(EventModalFormsService);
  private readonly notStatedModal = inject(NotStatedAttendancesModalService);
  private readonly translations = inject(TranslocoService);
  private readonly injector = inject(Injector);
  private readonly page = inject(IonRouterOutlet, { optional: true })?.nativeEl;
  private readonly tellFailure = tellsFailures();

  readonly event = input.required<Event>();

  protected readonly roles = EventAttendanceRole;
  protected readonly isReopening = signal(false);
  private readonly eventId = computed(() => this.event().id);

  /** Everybody who stands on the sheet, whether or not they have answered. */
  protected readonly stated = keepLoaded({
    params: this.eventId,
    load: (request) => this.data.loadAttendanceData$(untracked(this.event), request),
    announced$: this.actions.attendanceChanged$.pipe(filter((eventId) => eventId === this.eventId())),
    // A link may lead here although the member can't see who comes: the event itself stays open.
    standsAlone: true,
  });
  protected readonly players = computed(() => this.rowsWhere(({ is_player }) => is_player));
  protected readonly organizers = computed(() => this.rowsWhere(({ is_organizer }) => is_organizer));
  protected readonly others = computed(() =>
    this.rowsWhere(({ is_player, is_organizer }) => !is_player && !is_organizer),
  );

  private readonly invitation = computed(
    () => {
      const { id, team_ids, related_team_ids, training_group_ids } = this.event();
      return { id, team_ids, related_team_ids, training_group_ids };
    },
    { equal: deepEqual },
  );
  /** Players of the event's teams, each with the row that the sheet would get. */
  private readonly invited = keepLoaded({
    params: () => (this.stated.value() ? this.invitation() : undefined),
    load: (_, { id: eventId, ...teams }) =>
      this.relevantTeamMembers.getAllRelevantTeamMembers(teams).pipe(
        switchMap((teamMembers) =>
          this.mapper.mapGroupOfTeamMembersToEventAttendances({
            eventId,
            groupOfTeamMembers: groupByPath(teamMembers, 'member_id'),
            existingUnstatedAttendances: [],
          }),
        ),
        map((rows) => rows.filter(({ is_player }) => is_player)),
      ),
    standsAlone: true,
  });
  /** Those who don't stand on the sheet yet. */
  private readonly expected = computed(() => {
    const known = new Set(this.stated.value()?.map(({ member_id }) => member_id));
    return this.invited.value()?.filter(({ member_id }) => !known.has(member_id));
  });

  protected readonly canUpdateAttendance = computed(() => this.rights.canActiveMemberUpdateAttendance(this.event()));

  protected readonly showsExpected = computed(() => {
    const { attendance_saved_at, isSimpleEvent } = this.event();
    return !!this.expected()?.length && (isSimpleEvent || (this.canUpdateAttendance() && !attendance_saved_at));
  });

  protected readonly expectedItems: readonly DynamicActionListItem[] = [
    {
      type: 'dialog',
      label$: this.translations.selectTranslate<string>('modules.events/attendance.labels.not_stated_yet.abbr'),
      icon: { name: 'app-member-no-activity' },
      action: () => this.openNotStated(),
    },
  ];

  constructor() {
    effect(() => {
      if (this.expected()) {
        this.viewRecords.userViewedEventAttendances(untracked(this.eventId), UserViewRecordSource.manual);
      }
    });
    // Whoever was taken off the list is gone at once, also when the list can't be loaded again.
    this.actions.eventAttendanceDeleted
      .pipe(takeUntilDestroyed())
      .subscribe((deleted) => this.stated.update((rows) => rows.filter(({ id }) => id !== deleted.id)));
  }

  protected openManageAttendance(): void {
    this.attendanceForms.openManageAttendanceModal(this.event(), this.page).subscribe();
  }

  protected openReopenAttendance(): void {
    this.isReopening.set(true);
    this.eventForms
      .openReopenAttendanceModal({ event: this.event() })
      .pipe(finalize(() => this.isReopening.set(false)))
      .subscribe({ error: this.tellFailure });
  }

  protected openAppendForm(role: EventAttendanceRole, present: readonly EventAttendance[]): void {
    this.attendanceForms
      .openAppendForm(role, {
        excludedMemberIds: present.map(({ member_id }) => member_id),
        statedEventAttendances: this.stated.value() ?? [],
        event: this.event(),
        presentingElement: this.page,
      })
      .subscribe();
  }

  protected openUpdateAgenda(): void {
    this.attendanceForms.openUpdateAgendaForm(this.event(), this.page).subscribe();
  }

  private openNotStated(): void {
    const attendances = {
      event: this.event,
      eventAttendances: computed(() => this.expected() ?? []),
      statedEventAttendances: computed(() => this.stated.value() ?? []),
    };
    this.notStatedModal.openNotStatedEventAttendancesModal(attendances, this.injector, this.page).subscribe();
  }

  private rowsWhere(test: (row: EventAttendance) => unknown): EventAttendance[] {
    return (this.stated.value() ?? []).filter(test);
  }
}
