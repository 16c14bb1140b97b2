import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { combineLatest, map } from 'rxjs';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { StatisticComponent } from '@kit/statistics/statistic.component';
import { StatisticsComponent } from '@kit/statistics/statistics.component';
import {
  type CustomDataGridStatistic,
  type DataGridStatistic,
  isAggregationFragmentDataGridStatistic,
} from './data-grid-statistic';
import { findActiveStatistics } from './find-active-statistics';

/** Figures above a grid. The address of the page tells which of them is chosen. */
@Component({
  selector: 'qor-dynamic-data-grid-statistics',
  imports: [AsyncPipe, StatisticComponent, StatisticsComponent],
  template: `
    <qor-statistics [useFragmentTabs]="true">
      @for (statistic of dataGridStatistics(); track statistic) {
        @if (statistic.title$ | async; as title) {
          @if (isAggregation(statistic)) {
            <qor-statistic
              [isActive]="activeStatistics().includes(statistic)"
              [isDefault]="!!statistic.isDefault"
              [linkFragment]="statistic.fragmentAndAggregationId"
              [title]="title"
              [value]="statistic.aggregationValue"
            />
          } @else if (valueOf(statistic) | async; as value) {
            <qor-statistic [action]="actionOf(statistic)" [title]="title" [value]="value" />
          }
        }
      }
    </qor-statistics>
  `,
})
export class DynamicDataGridStatisticsComponent {
  readonly dataGridStatistics = input.required<readonly DataGridStatistic[]>();
  /** The query of the grid; it marks the figure that it shows. */
  readonly options = input<DataGridOptions | null>();

  protected readonly activeStatistics = computed(() => findActiveStatistics(this.dataGridStatistics(), this.options()));
  protected readonly isAggregation = isAggregationFragmentDataGridStatistic;

  /** The filter of the chosen figure; null when the address names none of them. */
  readonly activeAggregationStatisticFilter = outputFromObservable(
    combineLatest([toObservable(this.dataGridStatistics), inject(ActivatedRoute).fragment]).pipe(
      map(([statistics, fragment]) => {
        const figures = statistics.filter(isAggregationFragmentDataGridStatistic);
        const chosen = figures.find(({ fragmentAndAggregationId, isDefault }) =>
          fragment ? fragmentAndAggregationId === fragment : isDefault,
        );
        return chosen?.aggregation.filter ?? null;
      }),
    ),
  );

  protected valueOf(statistic: DataGridStatistic): CustomDataGridStatistic['value$'] | null {
    return 'value$' in statistic ? statistic.value$ : null;
  }

  protected actionOf(statistic: DataGridStatistic): (() => void) | null {
    return ('action' in statistic && statistic.action) || null;
  }
}
