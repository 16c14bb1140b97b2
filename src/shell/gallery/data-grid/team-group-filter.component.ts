import { Component } from '@angular/core';
import { AbstractBaseAdvancedTeamGroupFilterComponent } from '@data-grid/filters/team-group/abstract-base-advanced-team-group-filter.component';
import { BaseAdvancedTeamGroupFilterComponent } from '@data-grid/filters/team-group/base-advanced-team-group-filter.component';

@Component({
  selector: 'qor-gallery-team-group-filter',
  imports: [BaseAdvancedTeamGroupFilterComponent],
  template: `<qor-base-advanced-team-group-filter [filterComponent]="this" />`,
})
export class TeamGroupFilterComponent extends AbstractBaseAdvancedTeamGroupFilterComponent {
  static override readonly relatedFilters = [['team_group_id'], ['team_groups']];

  readonly columnsName = TeamGroupFilterComponent.relatedFilters[0];
  override deprecatedSeasonColumnName = TeamGroupFilterComponent.relatedFilters[1];
}
