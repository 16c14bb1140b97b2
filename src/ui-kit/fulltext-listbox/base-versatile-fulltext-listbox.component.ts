import { Component, ErrorHandler, type TemplateRef, inject } from '@angular/core';
import { type Observable, ReplaySubject, combineLatest, debounceTime, map, of, startWith, switchMap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { sortBy } from '@core/lib/sort-by';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination, withSearch } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FULLTEXT_LISTBOX } from './fulltext-listbox-host.token';
import type { ListboxOption } from './listbox-option';
import { VersatileFulltextListboxComponent } from './versatile-fulltext-listbox.component';

const QUIET_TIME = 300;
const SHORTEST_SEARCH = 3;
const OPTIONS_COUNT = 20;

/** The search behind every look of the full-text listbox. */
@Component({ selector: 'qor-base-versatile-fulltext-listbox', template: '' })
export abstract class BaseVersatileFulltextListboxComponent extends VersatileFulltextListboxComponent {
  private readonly baseFulltextListbox = inject(FULLTEXT_LISTBOX);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly userSearch$ = new ReplaySubject<string>(1);

  readonly customOptionTemplate$: Observable<TemplateRef<unknown> | null> = (
    this.baseFulltextListbox.customOptionTemplate$ ?? of(null)
  ).pipe(shareUntilDestroyed());

  /** The answer to the latest search; mapped again, without a request, when the page asks for it. */
  readonly listboxOptions$: Observable<ListboxOption[]> = this.userSearch$.pipe(
    debounceTime(QUIET_TIME),
    switchMap((text) => this.loadUserSearchItems$(text)),
    switchMap((options) =>
      combineLatest([this.mapItem$, this.changed$.pipe(startWith(undefined))]).pipe(
        map(([mapItem]) => sortListboxOptions(mapItem ? options.map(mapItem) : options)),
      ),
    ),
  );

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.userSearch$.complete();
  }

  protected inputChange(text: string): void {
    this.userSearch$.next(text);
  }

  protected clearSearch(): void {
    this.userSearch$.next('');
  }

  protected handleListItemClick(option: ListboxOption): void {
    this.valueSelected.emit(option);
  }

  private loadUserSearchItems$(text: string): Observable<ListboxOption[]> {
    if (text.length < SHORTEST_SEARCH) return of([]);
    return this.baseFulltextListbox.loadItems$(this.createOptionsForFulltextSearch(text)).pipe(
      map(({ data }) => data.map((item) => this.baseFulltextListbox.mapItemToOption(item))),
      // One failed search must not end the next ones.
      reportFailure(this.errorHandler, of([])),
    );
  }

  private createOptionsForFulltextSearch(text: string): DataGridOptions {
    const host = this.baseFulltextListbox;
    return modifyDataGridOptions(
      host.getInitialDataGridOptions(),
      withPagination(host.getPaginatorItemsPerPageCount?.() ?? OPTIONS_COUNT),
      ...(host.createQueryModifiersForFulltext?.(text) ?? [withSearch(text)]),
    );
  }
}

/** Those that can't be chosen come first, else in the order of the answer. */
function sortListboxOptions(options: readonly ListboxOption[]): ListboxOption[] {
  return sortBy([...options]).desc(({ isDisabled }) => !!isDisabled);
}
