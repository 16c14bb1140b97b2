import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, combineLatest, map, of, switchMap, take } from 'rxjs';
import { DateRangePipe } from '@core/i18n/date-range.pipe';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { TrainingGroupsApiService } from '@features/teams/api/training-groups-api.service';
import type { Team } from '@features/teams/records/team';
import type { TrainingGroup } from '@features/teams/records/training-group';
import { IsAdminDirective } from '@kit/permissioned/is-admin.directive';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { StatisticComponent } from '@kit/statistics/statistic.component';
import { StatisticsComponent } from '@kit/statistics/statistics.component';
import { PermissionedDirective } from '@session/permissions/permissioned.directive';
import { EventsApiModule } from '../../api/events-api.module';
import { EventsApiService } from '../../api/events-api.service';
import { PlanningEventsApiService } from '../../api/planning-events-api.service';
import { EventPlaceComponent } from '../../elements/event-place.component';
import { EventTypeIconComponent } from '../../elements/event-type-icon.component';
import { SimpleEventAttendantsListComponent } from '../../elements/simple-event-attendants-list.component';
import { DEFAULT_EVENT_RELATIONS } from '../../records/default-event-relations';
import type { Event } from '../../records/event';
import { EventRelation } from '../../records/event-relation';
import { followEvent } from '../../row/follow-event';
import { AlphaPipe } from '../../status/alpha.pipe';
import { EventAttendantsCountPipe } from '../../status/event-attendants-count.pipe';
import { EventCancellationAlertComponent } from '../cancelling/event-cancellation-alert.component';
import { EventDrawerActionsComponent } from './event-drawer-actions.component';

export enum EventsDataApiResource {
  general = 0,
  planning = 1,
}

export interface EventDrawerConfiguration {
  eventsDataApiResource: EventsDataApiResource;
}

interface InvitedTeam {
  team: Team;
  trainingGroups: readonly TrainingGroup[];
}

const OPTIONS = createDataGridOptions(
  withRelations([
    ...DEFAULT_EVENT_RELATIONS,
    EventRelation.future_events_count,
    EventRelation.event_cancellation_type,
    EventRelation.calendar_attendants,
  ]),
);

/** One event at a glance, for the staff. */
@Component({
  selector: 'qor-event-drawer',
  imports: [
    AlphaPipe,
    DateRangePipe,
    EventAttendantsCountPipe,
    EventCancellationAlertComponent,
    EventDrawerActionsComponent,
    EventPlaceComponent,
    EventTypeIconComponent,
    EventsApiModule,
    IsAdminDirective,
    LoadedComponent,
    PermissionedDirective,
    SimpleEventAttendantsListComponent,
    StatisticComponent,
    StatisticsComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="loaded">
      @if (event(); as event) {
        @if (event.event_type; as type) {
          @if (type.color) {
            <div class="type" [style.background]="type.color | alpha: 0.25">
              <qor-event-type-icon width="24px" [eventType]="type" />
              <small>{{ 'shared/labels.event_type.val' | transloco }}</small>
              <strong>{{ type.name }}</strong>
            </div>
          }
        }
        <qor-statistics>
          <qor-statistic *qorIsAdmin [title]="'shared/labels.id.val' | transloco" [value]="event.id" />
          <qor-statistic [title]="'modules.events/labels.name.val' | transloco" [value]="event.name" />
          <qor-statistic [title]="'modules.places/labels.datetime.val' | transloco" [value]="event.range | dateRange" />
          @if (teams(); as teams) {
            <qor-statistic [title]="'modules.events/labels.teams.val' | transloco" [value]="teamsText" />
            <ng-template #teamsText>
              @for (invited of teams; track invited.team.id) {
                <div>
                  {{ invited.team.name }} <small>{{ namesOf(invited.trainingGroups) }}</small>
                </div>
              } @empty {
                {{ event.is_for_club ? ('modules.events/labels.event_is_for_club.val' | transloco) : '-' }}
              }
            </ng-template>
          }
          @if (event.place || event.place_id) {
            <qor-statistic [title]="'modules.events/labels.place.val' | transloco" [value]="place" />
            <ng-template #place><qor-event-place [event]="event" /></ng-template>
          }
          @if (event.hasPurpose) {
            <qor-statistic
              [title]="'modules.events/labels.purpose.val' | transloco"
              [value]="event.purposeText | transloco"
            />
          }
          @if (event.capacity_main; as members_count) {
            <qor-statistic
              [title]="'shared/labels.capacity.val' | transloco"
              [value]="
                event.capacity_alt === null
                  ? ('modules.members/labels.members_count.val' | transloco: { members_count })
                  : members_count + ' + ' + event.capacity_alt
              "
            />
          }
          @if (event.calendar_attendants?.attendants?.length) {
            <qor-statistic [title]="'modules.events/labels.regular_members.val' | transloco" [value]="attendants" />
            <ng-template #attendants>
              <qor-simple-event-attendants-list [event]="event" [isTitleVisible]="false" />
            </ng-template>
          } @else if (event.summary) {
            <qor-statistic
              [title]="'modules.events/labels.attendants_count.val' | transloco"
              [value]="(event | eventAttendantsCount) || '-'"
            />
          }
        </qor-statistics>
        <qor-event-cancellation-alert
          *qorPermissioned="{ object: event, permission: 'read' }; hideWhenInaccessible: true"
          [event]="event"
        />
        <qor-event-drawer-actions [event]="event" />
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
    }

    .type {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      column-gap: var(--qor-space-3);
      align-items: center;
      padding: var(--qor-space-3) var(--qor-space-4);
      color: #000;
    }

    qor-event-type-icon {
      grid-row: span 2;
    }

    qor-event-cancellation-alert {
      padding: var(--qor-space-4) var(--qor-space-4) 0;
    }
  `,
})
export class EventDrawerComponent {
  private readonly events = inject(EventsApiService);
  private readonly planningEvents = inject(PlanningEventsApiService);
  private readonly generalTeams = inject(GeneralTeamsApiService);
  private readonly trainingGroups = inject(TrainingGroupsApiService);

  readonly itemId = input.required<number>();
  readonly initialConfiguration = input<EventDrawerConfiguration>();

  protected readonly loaded = keepLoaded({
    params: computed(() => ({ id: this.itemId(), resource: this.initialConfiguration()?.eventsDataApiResource })),
    load: (request, { id, resource }) =>
      (resource === EventsDataApiResource.planning ? this.planningEvents : this.events).getSingle(id, {
        ...request,
        options: OPTIONS,
      }),
  });
  protected readonly event = followEvent(this.loaded.value);
  protected readonly teams = toSignal(
    toObservable(this.loaded.value).pipe(switchMap((event) => (event ? this.loadInvited(event) : of(null)))),
  );

  protected readonly namesOf = (groups: readonly TrainingGroup[]): string => groups.map(({ name }) => name).join(', ');

  /** The teams in their order, each with those of its training groups that are invited. */
  private loadInvited(event: Event): Observable<InvitedTeam[]> {
    return combineLatest([this.loadTeams(event), this.loadTrainingGroups(event)]).pipe(
      map(([teams, groups]) =>
        teams.map((team) => ({ team, trainingGroups: groups.filter(({ team_id }) => team_id === team.id) })),
      ),
    );
  }

  private loadTeams({ related_teams, related_team_ids, season_id }: Event): Observable<Team[]> {
    if (related_teams) return of(related_teams);
    if (!related_team_ids?.length) return of([]);
    return this.generalTeams.getAllByTargetSeason(season_id).pipe(
      take(1),
      map((teams) => teams.filter(({ id }) => related_team_ids.includes(id))),
    );
  }

  private loadTrainingGroups({ training_group_ids, related_team_ids }: Event): Observable<TrainingGroup[]> {
    if (!training_group_ids?.length || !related_team_ids?.length) return of([]);
    return this.trainingGroups.getAllByTeams(related_team_ids).pipe(
      take(1),
      map((groups) => groups.filter(({ id }) => training_group_ids.includes(id))),
    );
  }
}
