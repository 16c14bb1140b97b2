import { Component, inject } from '@angular/core';
import { AbstractBaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/abstract-base-advanced-select-filter.component';
import { BaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/base-advanced-select-filter.component';
import { ManagementTrainerRolesApiService } from '@features/teams/api/management-trainer-roles-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { loadFilterOptions } from '@data-grid/filters/load-filter-options';

/** Asks what members do for their teams. */
@Component({
  selector: 'qor-trainer-role-filter',
  imports: [BaseAdvancedSelectFilterComponent, TeamsApiModule],
  template: `<qor-base-advanced-select-filter [filterComponent]="this" />`,
})
export class TrainerRoleFilterComponent extends AbstractBaseAdvancedSelectFilterComponent {
  static override readonly relatedFilters = [['trainer_role_id']];

  readonly columnsName = TrainerRoleFilterComponent.relatedFilters[0];
  override isMultiple = true;
  readonly options$ = loadFilterOptions(inject(ManagementTrainerRolesApiService));
}
