/*
 * Holds the wanted and unwanted tags in two subjects and turns them, together with the toggle,
 * into query entries. Each subject also feeds the options of the opposite list. Reading a query
 * fills the same state and writes it back.
 */
import { Component, type OnDestroy } from '@angular/core';
import { BehaviorSubject, type Observable, combineLatest, defer, map } from 'rxjs';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';

type Tags = readonly unknown[];

/** Asks for records with some tags and without others, or without any. */
@Component({ selector: 'qor-abstract-base-advanced-tag-filter', template: '' })
export abstract class AbstractBaseAdvancedTagFilterComponent
  extends BaseAdvancedDataGridFilterComponent
  implements OnDestroy
{
  /**
   * Both subjects have to be declared before the option streams, whose initializers read them.
   */
  readonly includedTags$ = new BehaviorSubject<Tags>([]);
  readonly excludedTags$ = new BehaviorSubject<Tags>([]);
  hasAssignedTag = true;

  /** A tag can't be wanted and unwanted at once. */
  readonly includedTagsOptions$ = this.optionsWithout(this.excludedTags$);
  readonly excludedTagsOptions$ = this.optionsWithout(this.includedTags$);

  protected abstract getOptions$(): Observable<readonly SelectControlOption[]>;

  updateIncludedTags(tags: Tags): void {
    this.includedTags$.next(tags);
    this.updateFilterValue();
  }

  updateExcludedTags(tags: Tags): void {
    this.excludedTags$.next(tags);
    this.updateFilterValue();
  }

  updateFilterValue(): void {
    // The chosen tags stay in the subjects and count again once the toggle is back on.
    if (!this.hasAssignedTag) return this.replaceEntries([FilterOperator.EQUAL, FilterNullValue.null]);
    const [included, excluded] = [this.includedTags$.value, this.excludedTags$.value];
    // Included [1, 2] with nothing excluded gives NOT_EQUAL null, IN [1, 2] and undefined for
    // NOT_IN.
    this.replaceEntries(
      [FilterOperator.NOT_EQUAL, FilterNullValue.null],
      [FilterOperator.IN, included.length ? included : undefined],
      [FilterOperator.NOT_IN, excluded.length ? excluded : undefined],
    );
  }

  ngOnDestroy(): void {
    this.includedTags$.complete();
    this.excludedTags$.complete();
  }

  protected override filterSet(): void {
    this.includedTags$.next((this.valueOf(FilterOperator.IN) as Tags | undefined) ?? []);
    this.excludedTags$.next((this.valueOf(FilterOperator.NOT_IN) as Tags | undefined) ?? []);
    this.hasAssignedTag = this.valueOf(FilterOperator.EQUAL) !== FilterNullValue.null;
    this.updateFilterValue();
  }

  /**
   * With 3 excluded, the option of value 3 stays in the included list but is disabled. The
   * comparison is strict: '3' would not match.
   */
  private optionsWithout(taken$: Observable<Tags>): Observable<readonly SelectControlOption[]> {
    // This runs in field initializers, before a subclass has set its own fields, so defer() puts
    // off getOptions$() until someone subscribes.
    return combineLatest([defer(() => this.getOptions$()), taken$]).pipe(
      map(([options, taken]) => options.map((option) => ({ ...option, isDisabled: taken.includes(option.value) }))),
    );
  }
}
