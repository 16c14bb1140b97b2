import { Component, Input, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, of } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  sortByOrder,
  withFilter,
  withOnlyColumns,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { TeamGroupChoice } from '@data-grid/filters/team-group/team-group-choice';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import type { VersatileConfiguration } from '@kit/versatile/relayed-members';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { ManagementTeamGroupsApiService } from '../api/management-team-groups-api.service';
import { TeamsApiModule } from '../api/teams-api.module';
import { TeamGroup } from '../records/team-group';

/** An entry beside the team groups, such as the whole club. */
export interface TeamGroupCustomOption {
  id: number | TeamGroupChoice;
  name: string;
}

/** Chooses a unit of the club, by its id. */
@Component({
  selector: 'qor-team-group-id-control',
  imports: [TeamsApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(TeamGroupIdControlComponent)],
})
export class TeamGroupIdControlComponent extends BaseFulltextSelectControl<
  TeamGroup | TeamGroupCustomOption,
  number | TeamGroupChoice
> {
  static readonly versatileConfiguration: VersatileConfiguration = {
    versatileExcludedInputs: ['customOptions', 'permissionForRelatedObject'],
  };

  private readonly teamGroups = inject(ManagementTeamGroupsApiService);
  private readonly permissions = inject(ObjectsPermissionsService);

  @Input() customOptions?: readonly TeamGroupCustomOption[] | null;
  /** What the member must be allowed to do with such records of a unit to choose it. */
  @Input() permissionForRelatedObject?: { permission: string; relatedObjectType: number } | null;
  @Input() override placeholder?: string | null = inject(TranslocoService).translate(
    'modules.team_groups/labels.not_restricted_for_team_groups.val',
  );

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<TeamGroup>> {
    return this.teamGroups.getAllWithMeta(query);
  }

  override loadDefaultItems$(): Observable<TeamGroupCustomOption[]> {
    return of([...(this.customOptions ?? [])]);
  }

  override mapItemToOption(item: TeamGroup | TeamGroupCustomOption): SelectControlOption<number | TeamGroupChoice> {
    return { value: item.id, label: item.name, isDisabled: item instanceof TeamGroup && !this.mayChoose(item) };
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(sortByOrder, withOnlyColumns(['id', 'name', 'order', '_permissions']));
  }

  override createQueryModifiersForFulltext(text: string): readonly DataGridModifier[] {
    return [withFilter('name', FilterOperator.CONTAINS, text)];
  }

  override createQueryModifiersForIdentifiers(identifiers: readonly unknown[]): readonly DataGridModifier[] {
    const ids = identifiers.filter((id) => id !== TeamGroupChoice.all && id !== TeamGroupChoice.none);
    return ids.length ? [withFilter('id', FilterOperator.IN, ids), withoutPagination] : [];
  }

  private mayChoose(object: TeamGroup): boolean {
    const asked = this.permissionForRelatedObject;
    return !asked || this.permissions.canActiveMember({ object, ...asked });
  }
}
