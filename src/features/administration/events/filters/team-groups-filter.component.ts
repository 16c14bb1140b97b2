import { Component } from '@angular/core';
import { AbstractBaseAdvancedTeamGroupFilterComponent } from '@data-grid/filters/team-group/abstract-base-advanced-team-group-filter.component';
import { BaseAdvancedTeamGroupFilterComponent } from '@data-grid/filters/team-group/base-advanced-team-group-filter.component';

/** Asks for events of the teams of some organizational units. */
@Component({
  selector: 'qor-team-groups-filter',
  imports: [BaseAdvancedTeamGroupFilterComponent],
  template: `<qor-base-advanced-team-group-filter [filterComponent]="this" />`,
})
export class TeamGroupsFilterComponent extends AbstractBaseAdvancedTeamGroupFilterComponent {
  static override readonly relatedFilters = [['team_group_id']];

  readonly columnsName = TeamGroupsFilterComponent.relatedFilters[0];
}
