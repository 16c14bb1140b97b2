import { JsonPipe } from '@angular/common';
import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import type { ManagementTeam } from '@features/teams/records/management-team';
import { CascaderSeasonTeamIdsControlComponent } from '@features/teams/selecting/cascader-season-team-ids-control.component';
import { SeasonTeamSelectorComponent } from '@features/teams/selecting/season-team-selector.component';
import { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { GalleryValueComponent } from '../frame/gallery-value.component';

@Component({
  selector: 'qor-gallery-team-selectors',
  imports: [
    CascaderSeasonTeamIdsControlComponent,
    GalleryExampleComponent,
    GalleryValueComponent,
    JsonPipe,
    ReactiveFormsModule,
    SeasonTeamSelectorComponent,
  ],
  template: `
    <qor-gallery-example heading="One squad of a season">
      <qor-season-team-selector [formControl]="team" [teamsPermissionsQueryBuilderModifier]="permitted" />
      <qor-gallery-value name="Team">{{ team.value?.name ?? 'none' }}</qor-gallery-value>
    </qor-gallery-example>
    <qor-gallery-example heading="Teams of any seasons">
      <qor-cascader-season-team-ids-control label="Teams" [formControl]="teamIds" />
      <qor-gallery-value name="Ids">{{ teamIds.value | json }}</qor-gallery-value>
    </qor-gallery-example>
  `,
})
export class TeamSelectorsPage {
  protected readonly permitted = canPermissionFilterModifier('write');
  protected readonly team = new FormControl<ManagementTeam | null>(null);
  protected readonly teamIds = new FormControl<number[]>([14]);
}
