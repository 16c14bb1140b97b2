/*
 * Shows a toggle for having a team group at all and, while it is on, a searchable multiple select
 * of team groups. A warning comes first if the filter was converted from its earlier form. The
 * state lives in the filter component: the toggle's handler stores its field before calling
 * updateFilterValue(), which reads it, whereas the select hands its ids to
 * updateSelectedTeamGroups(), which stores and writes in one go. Turning the toggle off removes
 * the select, yet the ids stay in the filter component and are shown again later.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { AlertComponent } from '@kit/alert/alert.component';
import type { AbstractBaseAdvancedTeamGroupFilterComponent } from './abstract-base-advanced-team-group-filter.component';

/** The controls of a team group filter. */
@Component({
  selector: 'qor-base-advanced-team-group-filter',
  imports: [
    AlertComponent,
    AsyncPipe,
    FormsModule,
    SelectControlShellComponent,
    ToggleSwitchControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    @let filter = filterComponent();
    @if (filter.isDeprecatedFilter) {
      <qor-alert
        qorAtom="warning"
        [content]="'modules.members.filters/team_groups.hints.legacy_season_filter_removed.desc' | transloco"
        [heading]="'modules.members.filters/team_groups.hints.legacy_season_filter_removed.title' | transloco"
      />
    }
    <qor-toggle-switch-control
      [label]="'modules.team_groups/labels.with_assigned_team_group.val' | transloco"
      [labelOnTop]="true"
      [negativeValueLabel]="'modules.team_groups/labels.without_assigned_team_group.val' | transloco"
      [ngModel]="filter.isTeamGroupSelected"
      (ngModelChange)="filter.isTeamGroupSelected = $event; filter.updateFilterValue()"
    />
    @if (filter.isTeamGroupSelected) {
      <qor-select-control
        mode="multiple"
        [allowSearch]="true"
        [labelOnTop]="true"
        [ngModel]="filter.selectedTeamGroupIds"
        [options]="filter.teamGroupOptions$ | async"
        [placeholder]="'modules.team_groups/labels.team_groups.val' | transloco"
        (ngModelChange)="filter.updateSelectedTeamGroups($event)"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
    }
  `,
})
export class BaseAdvancedTeamGroupFilterComponent {
  /**
   * Changed in place by the template, so it has to be the live filter and not a copy.
   */
  readonly filterComponent = input.required<AbstractBaseAdvancedTeamGroupFilterComponent>();
}
