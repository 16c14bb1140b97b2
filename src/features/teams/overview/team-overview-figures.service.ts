import { Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { AggregationEntityName } from '@core/api/aggregation-entity-name';
import { AggregationsApiService } from '@core/api/aggregations-api.service';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { AGGREGATION_TRANSFORMS } from '@core/values/aggregation-transforms';

export interface TeamOverviewFigures {
  /** From 0 to 1. */
  averageAttendanceRate: number | null;
  unclosedTrainingsCount: number | null;
}

/** How many come to a team's events, and how many of these nobody has closed. */
@Injectable()
export class TeamOverviewFiguresService {
  private readonly aggregations = inject(AggregationsApiService);

  load(teamId: number): Observable<TeamOverviewFigures> {
    return this.aggregations
      .getMultipleAggregations({
        averageAttendanceRate: {
          kind: AggregationEntityName.eventAttendances,
          filter: DataGridFilter.create(
            [['event_team_id'], FilterOperator.EQUAL, teamId],
            [['usable_for_stats'], FilterOperator.EQUAL, true],
          ),
          items: { evaluated_attendance: AGGREGATION_TRANSFORMS.rate },
        },
        unclosedTrainingsCount: {
          kind: AggregationEntityName.events,
          filter: DataGridFilter.create(
            [['unclosed_attendance'], FilterOperator.EQUAL, true],
            [['team_id'], FilterOperator.EQUAL, teamId],
          ),
        },
      })
      .pipe(
        map(({ averageAttendanceRate, unclosedTrainingsCount }) => ({
          averageAttendanceRate: averageAttendanceRate?.[0]?.items.evaluated_attendance?.rate?.value ?? null,
          unclosedTrainingsCount: unclosedTrainingsCount?.[0]?.count ?? null,
        })),
      );
  }
}
