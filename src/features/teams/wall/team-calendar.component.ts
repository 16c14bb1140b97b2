import { Component, computed, input, output } from '@angular/core';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import type { MyEventAttendanceStateDisplayConfiguration } from '@features/events/calendar/events-overview-base.component';
import { EventsOverviewComponent } from '@features/events/calendar/events-overview.component';
import { EventFilterModifier } from '@features/events/records/event-filter-modifier';
import { EventFilterProperty } from '@features/events/records/event-filter-property';
import { EventRelation } from '@features/events/records/event-relation';
import { activeMemberId } from '@features/members/active-member-id';
import type { Team } from '../records/team';

const MY_STATE: MyEventAttendanceStateDisplayConfiguration = {
  relationName: EventRelation.my_team_state,
  getMyEventAttendanceState: (event) => event.my_team_state,
};

/** The events of a team, month by month within its season. */
@Component({
  selector: 'qor-team-calendar',
  imports: [EventsOverviewComponent],
  template: `
    <qor-events-overview
      [filter]="filter()"
      [myEventAttendanceStateDisplayConfiguration]="myState"
      [pagingRange]="team().season?.range"
      [reloadId]="reloadId()"
      [teamData]="team()"
      (isSwiping)="isSwiping.emit($event)"
    />
  `,
})
export class TeamCalendarComponent {
  private readonly memberId = activeMemberId();

  readonly team = input.required<Team>();
  readonly isSwiping = output<boolean>();

  protected readonly myState = MY_STATE;
  private readonly teamId = computed(() => this.team().id);
  protected readonly reloadId = computed(() => this.memberId() && `${this.memberId()}-${this.teamId()}`);
  protected readonly filter = computed(() =>
    DataGridFilter.create(
      [[EventFilterProperty.team_id], FilterOperator.EQUAL, this.teamId()],
      [[EventFilterProperty.specific], FilterOperator.EQUAL, { type: EventFilterModifier.my_team_calendar }],
    ),
  );
}
