import { Component, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { SeasonControlComponent, type SeasonControlValue } from '@features/teams/seasons/season-control.component';

const { allActiveSeasons, noSeason } = AdditionalSeasonChoice;
/** The gateway's word for all active seasons. */
const ALL_ACTIVE = 'all_active';

/** Asks for events of some seasons, of all active ones, or of none. */
@Component({
  selector: 'qor-season-filter',
  imports: [FormsModule, SeasonControlComponent],
  template: `
    <qor-season-control
      mode="multiple"
      [isAllActiveSeasonsOptionAvailable]="true"
      [isNoSeasonAvailable]="true"
      [labelOnTop]="true"
      [ngModel]="seasons()"
      [setActiveSeasonAsDefault]="false"
      (ngModelChange)="seasons.set($event); updateFilterValue()"
    />
  `,
})
export class SeasonFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['season_id']];

  readonly columnsName = SeasonFilterComponent.relatedFilters[0];

  protected readonly seasons = signal<SeasonControlValue>(allActiveSeasons);

  updateFilterValue(): void {
    const seasons = this.seasons();
    const chosen = Array.isArray(seasons) ? seasons : [];
    // A club with one group of seasons offers "no season" among them.
    if (seasons === noSeason || chosen.some((one: unknown) => one === noSeason)) {
      this.replaceEntries([FilterOperator.EQUAL, null]);
    } else if (seasons === allActiveSeasons) this.replaceEntries([FilterOperator.EQUAL, ALL_ACTIVE]);
    else if (chosen.length) this.replaceEntries([FilterOperator.IN, chosen]);
    else this.replaceEntries();
  }

  protected override filterSet(): void {
    const entry = this.filter.findFilterByColumns(this.columnsName);
    // The card says "All active seasons", so the list has to hold them alone.
    if (!entry) return this.updateFilterValue();
    if (entry.value === FilterNullValue.null) this.seasons.set(noSeason);
    else this.seasons.set(entry.value === ALL_ACTIVE ? allActiveSeasons : (entry.value as SeasonControlValue));
  }
}
