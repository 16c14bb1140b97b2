import { Component } from '@angular/core';
import { AbstractBaseAdvancedTeamGroupFilterComponent } from '@data-grid/filters/team-group/abstract-base-advanced-team-group-filter.component';
import { BaseAdvancedTeamGroupFilterComponent } from '@data-grid/filters/team-group/base-advanced-team-group-filter.component';

/** Asks to which parts of the club the members’ teams belong. */
@Component({
  selector: 'qor-members-team-groups-filter',
  imports: [BaseAdvancedTeamGroupFilterComponent],
  template: `<qor-base-advanced-team-group-filter [filterComponent]="this" />`,
})
export class MembersTeamGroupsFilterComponent extends AbstractBaseAdvancedTeamGroupFilterComponent {
  static override readonly relatedFilters = [['team_group_id'], ['team_groups']];

  readonly columnsName = MembersTeamGroupsFilterComponent.relatedFilters[0];
  override deprecatedSeasonColumnName = MembersTeamGroupsFilterComponent.relatedFilters[1];
}
