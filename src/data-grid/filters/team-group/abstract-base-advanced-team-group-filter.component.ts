/*
 * Turns a toggle and a list of team group ids into one query entry: EQUAL null, IN with the ids,
 * or NOT_EQUAL null. An entry in the earlier form is converted while the filter is read.
 */
import { Component, inject } from '@angular/core';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { loadFilterOptions } from '@data-grid/filters/load-filter-options';
import { TeamGroupNamesApiService } from './team-group-names-api.service';

/** Asks for records of some team groups, of any, or of none. */
@Component({ selector: 'qor-abstract-base-advanced-team-group-filter', template: '' })
export abstract class AbstractBaseAdvancedTeamGroupFilterComponent extends BaseAdvancedDataGridFilterComponent {
  /** The fields of an earlier form of the filter, found in old saved views. Its value held `ids`. */
  deprecatedSeasonColumnName: readonly string[] = [];

  selectedTeamGroupIds: readonly number[] = [];
  isTeamGroupSelected = true;
  /** The filter was saved in its earlier form and says now something a little different. */
  isDeprecatedFilter = false;

  /**
   * The service is not provided in root, so an injector has to offer it, as
   * AdvancedTeamGroupFilterModule does.
   */
  readonly teamGroupOptions$ = loadFilterOptions(inject(TeamGroupNamesApiService));

  updateSelectedTeamGroups(ids: readonly number[] | null): void {
    this.selectedTeamGroupIds = ids ?? [];
    this.updateFilterValue();
  }

  /**
   * Removes the entries of the current and the earlier fields first, so that the old form does not
   * remain beside the new one.
   */
  updateFilterValue(): void {
    this.filter.removeFilter(this.columnsName);
    if (this.deprecatedSeasonColumnName.length) this.filter.removeFilter(this.deprecatedSeasonColumnName);
    this.applyFilterBasedOnSelection();
  }

  /**
   * Ids are ignored while the toggle is off, but kept for when it is on again.
   */
  applyFilterBasedOnSelection(): void {
    const { selectedTeamGroupIds: ids, isTeamGroupSelected } = this;
    if (!isTeamGroupSelected) this.filter.resolveFilter(this.columnsName, FilterOperator.EQUAL, null);
    else if (ids.length) this.filter.resolveFilter(this.columnsName, FilterOperator.IN, ids);
    else this.filter.resolveFilter(this.columnsName, FilterOperator.NOT_EQUAL, null);
  }

  protected override filterSet(): void {
    const entry = this.filter.findFilterByColumns(this.columnsName);
    if (entry) {
      // A value that is no list, such as null, selects no ids.
      this.selectedTeamGroupIds = Array.isArray(entry.value) ? entry.value : [];
      this.isTeamGroupSelected = !(entry.operator === FilterOperator.EQUAL && entry.value === FilterNullValue.null);
    }
    const legacyEntry = this.filter.findFilterByColumns(this.deprecatedSeasonColumnName);
    // A value of { ids: [4, 7] } becomes IN [4, 7] on the current fields, and its ids replace
    // those read above.
    if (legacyEntry) {
      this.isDeprecatedFilter = true;
      const ids = isPlainRecord(legacyEntry.value) ? legacyEntry.value['ids'] : null;
      this.selectedTeamGroupIds = Array.isArray(ids) ? ids : [];
      this.updateFilterValue();
    }
    // Runs without an entry too: the initial state then gives NOT_EQUAL null.
    this.applyFilterBasedOnSelection();
  }
}
