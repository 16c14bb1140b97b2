import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { CascaderSeasonTeamIdsControlComponent } from '@features/teams/selecting/cascader-season-team-ids-control.component';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { AuthService } from '@session/auth.service';
import { FILTER_STYLES } from './filter-styles';
import { numbersIn } from './numbers-in';

/** Asks for the members of some teams. */
@Component({
  selector: 'qor-team-filter',
  imports: [CascaderSeasonTeamIdsControlComponent, CheckboxControlShellComponent, FormsModule, TranslocoPipe],
  template: `
    <qor-cascader-season-team-ids-control
      mode="multiple"
      [ngModel]="selectedTeamIds"
      (ngModelChange)="selectedTeamIds = $event ?? []; updateFilterValue()"
    />
    <qor-checkbox-control
      [disabled]="!selectedTeamIds.length"
      [label]="'modules.members.filters/teams.labels.default.val' | transloco"
      [ngModel]="onlyDefault"
      (ngModelChange)="onlyDefault = $event; updateFilterValue()"
    />
    @if (isWebEnabled()) {
      <qor-checkbox-control
        [disabled]="!selectedTeamIds.length"
        [label]="'modules.members.filters/teams.labels.web_visible.val' | transloco"
        [ngModel]="onlyWebVisible"
        (ngModelChange)="onlyWebVisible = $event; updateFilterValue()"
      />
    }
    <qor-checkbox-control
      [disabled]="!selectedTeamIds.length"
      [label]="'modules.members.filters/teams.labels.expected_attendance.val' | transloco"
      [ngModel]="onlyExpectedAttendance"
      (ngModelChange)="onlyExpectedAttendance = $event; updateFilterValue()"
    />
  `,
  styles: FILTER_STYLES,
})
export class TeamFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['teams']];

  readonly columnsName = TeamFilterComponent.relatedFilters[0];
  selectedTeamIds: number[] = [];
  onlyDefault = false;
  onlyWebVisible = false;
  onlyExpectedAttendance = false;

  protected readonly isWebEnabled = toSignal(inject(AuthService).isClubWebEnabled());

  updateFilterValue(): void {
    const { selectedTeamIds: ids, onlyDefault, onlyWebVisible, onlyExpectedAttendance } = this;
    const value = {
      ids,
      ...(onlyDefault && { only_default: true }),
      ...(onlyWebVisible && { only_web_visible: true }),
      ...(onlyExpectedAttendance && { only_expect_attendance: true }),
    };
    this.replaceEntries([FilterOperator.EQUAL, ids.length ? value : undefined]);
  }

  protected override filterSet(): void {
    const value = this.filter.findFilterByColumns(this.columnsName)?.value;
    if (!isPlainRecord(value)) return;
    this.selectedTeamIds = [...new Set(numbersIn(value['ids']))];
    this.onlyDefault = !!value['only_default'];
    this.onlyWebVisible = !!value['only_web_visible'];
    this.onlyExpectedAttendance = !!value['only_expect_attendance'];
  }
}
