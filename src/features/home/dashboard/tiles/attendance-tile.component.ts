import { PercentPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { AggregationEntityName } from '@core/api/aggregation-entity-name';
import { AggregationsApiModule } from '@core/api/aggregations-api.module';
import { AggregationsApiService } from '@core/api/aggregations-api.service';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { AGGREGATION_TRANSFORMS } from '@core/values/aggregation-transforms';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { EventSpecificType } from '@features/events/records/event-specific-type';
import { EventsTimeScope } from '@features/events/records/events-time-scope';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { AuthService } from '@session/auth.service';
import { AttendanceRateAtomTypePipe } from './attendance-rate-atom-type.pipe';
import { ownMemberWithAccessTo } from './own-member-with-access-to';
import { SummaryTileComponent } from './summary-tile.component';

const { EQUAL } = FilterOperator;

/** How often the member came this season. */
@Component({
  selector: 'qor-attendance-tile',
  imports: [
    AggregationsApiModule,
    AttendanceRateAtomTypePipe,
    PageLinkPipe,
    PercentPipe,
    SummaryTileComponent,
    TranslocoPipe,
  ],
  template: `
    @if (isShown() && (page() | pageLink: allEvents); as link) {
      @let rate = this.rate.value();
      @let name = 'shared/labels.attendance.val' | transloco;
      @if (rate !== undefined && rate !== null) {
        @let text = rate ? (rate | percent) : name;
        <qor-summary-tile
          icon="app-nomination"
          [face]="{ text: '' + text, atomType: rate | qorAttendanceRateAtomType }"
          [fragment]="past"
          [link]="link"
          [name]="name"
        />
      } @else if (rate === undefined && !this.rate.hasFailed()) {
        <qor-summary-tile icon="app-nomination" [link]="link" [name]="name" />
      }
    }
  `,
})
export class AttendanceTileComponent {
  private readonly aggregations = inject(AggregationsApiService);

  protected readonly allEvents = EventSpecificType.simpleEvent;
  protected readonly past = EventsTimeScope.past;

  private readonly session = toSignal(inject(AuthService).currentSession$);
  protected readonly isShown = computed(() => this.session()?.club?.configuration?.show_attendance_stats);
  protected readonly page = toSignal(inject(PagesRegisterService).get(EVENTS_PAGES.generalPurposeEventsIndex));

  private readonly memberId = ownMemberWithAccessTo(REFERENCE_TYPE.event);

  /** 1 means always; null where there is nothing to say yet. */
  protected readonly rate = keepLoaded({
    params: () => (this.isShown() ? this.memberId() : undefined),
    load: (request, memberId) => {
      const averageAttendanceRate = {
        kind: AggregationEntityName.eventAttendances,
        filter: DataGridFilter.create(
          [['season_watched_overview'], EQUAL, FilterNullValue.null],
          [['member_id'], EQUAL, memberId],
          [['usable_for_stats'], EQUAL, true],
        ),
        items: { evaluated_attendance: AGGREGATION_TRANSFORMS.rate },
      };
      return this.aggregations
        .getMultipleAggregations({ averageAttendanceRate }, request)
        .pipe(map((rows) => rows.averageAttendanceRate?.[0]?.items.evaluated_attendance?.rate?.value ?? null));
    },
    standsAlone: true,
  });
}
