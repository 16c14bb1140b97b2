import { Component, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { CascaderSeasonTeamIdsControlComponent } from '@features/teams/selecting/cascader-season-team-ids-control.component';

/** Asks for events of some teams, of whatever season. */
@Component({
  selector: 'qor-team-filter',
  imports: [CascaderSeasonTeamIdsControlComponent, FormsModule],
  template: `
    <qor-cascader-season-team-ids-control
      [labelOnTop]="true"
      [ngModel]="teamIds()"
      (ngModelChange)="teamIds.set($event ?? []); updateFilterValue()"
    />
  `,
})
export class TeamFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['team_id']];

  readonly columnsName = TeamFilterComponent.relatedFilters[0];

  protected readonly teamIds = signal<readonly number[]>([]);

  updateFilterValue(): void {
    const ids = this.teamIds();
    if (ids.length) this.replaceEntries([FilterOperator.IN, ids]);
    else this.replaceEntries();
  }

  protected override filterSet(): void {
    const entry = this.filter.findFilterByColumns(this.columnsName);
    if (entry) this.teamIds.set([entry.value].flat() as number[]);
  }
}
