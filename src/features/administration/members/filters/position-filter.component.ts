import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { ManagementPositionsApiService } from '@features/members/api/management-positions-api.service';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { SeasonControlComponent, type SeasonControlValue } from '@features/teams/seasons/season-control.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { loadFilterOptions } from '@data-grid/filters/load-filter-options';
import { FILTER_STYLES } from './filter-styles';
import { numbersIn } from './numbers-in';

/** Asks who plays where, and in which seasons. */
@Component({
  selector: 'qor-position-filter',
  imports: [
    AsyncPipe,
    EnumeratorControlComponent,
    FormsModule,
    MembersApiModule,
    SeasonControlComponent,
    SelectControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-select-control
      mode="multiple"
      [label]="'modules.teams/team_members.labels.position.val' | transloco"
      [labelOnTop]="true"
      [ngModel]="positions"
      [options]="positions$ | async"
      (ngModelChange)="positions = $event ?? []; updateFilterValue()"
    />
    <qor-season-control mode="multiple" [ngModel]="seasons" (ngModelChange)="updateSeasons($event)" />
    <qor-enumerator-control
      enumeratorType="number"
      [enumerator]="types"
      [label]="'modules.members.filters/position.labels.position_type.val' | transloco"
      [labelOnTop]="true"
      [ngModel]="typeOption"
      (ngModelChange)="typeOption = $event; updateFilterValue()"
    />
  `,
  styles: FILTER_STYLES,
})
export class PositionFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['position']];

  readonly columnsName = PositionFilterComponent.relatedFilters[0];
  positions: number[] = [];
  seasons: number[] = [];
  typeOption: unknown = 0;

  protected readonly positions$ = loadFilterOptions(inject(ManagementPositionsApiService));
  protected readonly types = EnumeratorName.position_filter_type;

  protected updateSeasons(seasons: SeasonControlValue): void {
    this.seasons = numbersIn(seasons);
    this.updateFilterValue();
  }

  /** The gateway knows this entry by its missing operator. */
  updateFilterValue(): void {
    const { positions, seasons, typeOption: type } = this;
    this.filter.removeFilter(this.columnsName);
    this.filter.resolveFilter(this.columnsName, undefined, {
      ...(positions.length && { position_id: positions }),
      ...(seasons.length && { season_id: seasons }),
      type,
    });
  }

  protected override filterSet(): void {
    const value = this.filter.findAllFiltersByColumns(this.columnsName).at(-1)?.value;
    if (!isPlainRecord(value)) return;
    this.positions = numbersIn(value['position_id']);
    this.seasons = numbersIn(value['season_id']);
    this.typeOption = value['type'];
  }
}
