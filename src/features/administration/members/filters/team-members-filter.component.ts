import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { SeasonControlComponent, type SeasonControlValue } from '@features/teams/seasons/season-control.component';
import { FILTER_STYLES } from './filter-styles';

/** Asks who stands on a roster of a season, or on none. */
@Component({
  selector: 'qor-team-members-filter',
  imports: [EnumeratorControlComponent, FormsModule, SeasonControlComponent, TranslocoPipe],
  template: `
    <qor-season-control
      [ngModel]="selectedSeasonId"
      (ngModelChange)="selectedSeasonId = $event ?? undefined; updateFilterValue()"
    />
    <qor-enumerator-control
      enumeratorType="number"
      [disabled]="!selectedSeasonId"
      [enumerator]="types"
      [label]="'modules.members.filters/team_members.labels.team_members.val' | transloco"
      [labelOnTop]="true"
      [ngModel]="selectedFilterType"
      (ngModelChange)="selectedFilterType = $event; updateFilterValue()"
    />
  `,
  styles: FILTER_STYLES,
})
export class TeamMembersFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['team_members']];

  readonly columnsName = TeamMembersFilterComponent.relatedFilters[0];
  selectedSeasonId?: SeasonControlValue;
  selectedFilterType?: number | null = 0;

  protected readonly types = EnumeratorName.team_members_filter_type;

  updateFilterValue(): void {
    const { selectedSeasonId: season_id, selectedFilterType: type } = this;
    const isChosen = !!season_id && type !== undefined && type !== null;
    this.replaceEntries([FilterOperator.EQUAL, isChosen ? { season_id, type: Number(type) } : undefined]);
  }

  protected override filterSet(): void {
    const value = this.filter.findFilterByColumns(this.columnsName)?.value;
    if (!isPlainRecord(value)) return;
    this.selectedSeasonId = value['season_id'] as number;
    this.selectedFilterType = Number(value['type']);
  }
}
