import {
  Component,
  DOCUMENT,
  ElementRef,
  ErrorHandler,
  Injector,
  type Signal,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
  viewChildren,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import {
  EMPTY,
  type Observable,
  Subject,
  combineLatest,
  debounceTime,
  defaultIfEmpty,
  finalize,
  map,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { sortBy } from '@core/lib/sort-by';
import { DataGridFilter } from '@core/query/data-grid-filter';
import type { DataGridFilterItem } from '@core/query/data-grid-filter-item';
import { blurFocusedElement } from '@forms/form-base/blur-focused-element';
import { focusFirstWrongField } from '@forms/form-base/focus-first-wrong-field';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import { LinkComponent } from '@kit/link/link.component';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import type {
  AdvancedFilterComponent,
  AdvancedFilterDefinition,
  ResolvedAdvancedFilter,
} from './advanced-filter-definition';
import { DataGridAdvancedFilterWrapperComponent } from './data-grid-advanced-filter-wrapper.component';
import { DataGridAdvancedFiltersSelectorComponent } from './data-grid-advanced-filters-selector.component';

export interface AdvancedFiltersAddonConfiguration {
  /** In the order of the page; the dialog sorts them by name. Some may be offered later than others. */
  advancedFilters: Signal<readonly AdvancedFilterDefinition[]>;
  /** How many records a filter lets through. Without it the dialog shows no number. */
  expectedResultsCount$?: (filter: DataGridFilter) => Observable<number>;
}

/** Milliseconds without a change before the gateway is asked for the number of results. */
const COUNT_DELAY = 600;

/** The body of the dialog in which a grid's filter is put together. Nothing changes until it is applied. */
@Component({
  selector: 'qor-data-grid-advanced-filters',
  imports: [
    AlertComponent,
    ButtonComponent,
    DataGridAdvancedFilterWrapperComponent,
    DataGridAdvancedFiltersSelectorComponent,
    LinkComponent,
    SpinnerComponent,
    TranslocoPipe,
  ],
  template: `
    <!-- Hidden cards keep what was entered. -->
    <div class="cards" [hidden]="showFiltersSelector()">
      @if (activeFilters().length || foreignEntries().length) {
        <qor-link [isTextWrapEnabled]="true" (click)="deactivateAll()">{{
          'shared.data_grid/actions.remove_advanced_filters.val' | transloco
        }}</qor-link>
      }
      @for (filter of activeFilters(); track filter.component.component) {
        <qor-data-grid-advanced-filter-wrapper
          [activeFilter]="filter"
          [filter]="this.filter()"
          (filterRemoveRequest)="deactivate(filter.component.component)"
          (loadExpectedResultsCountRequest)="countRequest$.next()"
        />
      }
      @if (foreignEntries().length) {
        <qor-alert
          qorAtom="warning"
          [actions]="[{ type: 'button', title: 'shared/actions.remove.val' | transloco, action: removeForeignEntries }]"
          [content]="'shared.data_grid/labels.other_filters.desc' | transloco"
          [heading]="'shared.data_grid/labels.other_filters.val' | transloco"
        />
      } @else if (!activeFilters().length) {
        <p>{{ 'shared.data_grid/labels.no_advanced_filter_applied.val' | transloco }}</p>
      }
      @if (inactiveFilters().length) {
        <qor-button fill="outline" (click)="showFiltersSelector.set(true)" #add>{{
          'modules.data_views/actions.add_filter.val' | transloco
        }}</qor-button>
      }
    </div>
    @if (showFiltersSelector()) {
      <qor-data-grid-advanced-filters-selector
        [availableFilters]="inactiveFilters()"
        (filtersChosen)="activate($event)"
      />
    } @else {
      <div class="foot">
        @if ((activeFilters().length || foreignEntries().length) && expectedResultsCount() !== undefined) {
          <span role="status" [class.loading]="loadingExpectedResultsCount()">{{
            'shared.data_grid/labels.filters_expected_results_count.val' | transloco: { count: expectedResultsCount() }
          }}</span>
        }
        @if (loadingExpectedResultsCount()) {
          <qor-spinner />
        }
        <qor-button (click)="apply()">{{ 'shared.data_grid/actions.use_filter.val' | transloco }}</qor-button>
      </div>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      min-height: 100%;
      padding: var(--qor-space-4) var(--qor-space-4) 0;
    }

    .cards {
      flex: 1;
      display: grid;
      align-content: start;
      gap: var(--qor-space-3);

      &[hidden] {
        display: none;
      }
    }

    qor-link {
      justify-self: end;
      min-height: var(--qor-touch-target);
      color: var(--theme-color-medium-text);
    }

    p {
      margin: var(--qor-space-5) 0;
      color: var(--theme-color-medium-text);
      text-align: center;
    }

    .foot {
      position: sticky;
      z-index: 1;
      bottom: calc(var(--dialog-end, 0px) * -1);
      display: flex;
      align-items: center;
      justify-content: flex-end;
      gap: var(--qor-space-3);
      margin: var(--qor-space-4) calc(var(--qor-space-4) * -1) calc(var(--dialog-end, 0px) * -1);
      padding: var(--qor-space-2) var(--qor-space-4) calc(var(--qor-space-2) + var(--ion-safe-area-bottom, 0px));
      border-top: 1px solid var(--theme-line);
      background: var(--theme-card);

      span {
        flex: 1;
        font-weight: 600;
      }
    }

    .loading {
      opacity: 0.5;
    }
  `,
})
export class DataGridAdvancedFiltersComponent {
  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(Injector);
  private readonly cards = viewChildren(DataGridAdvancedFilterWrapperComponent);
  private readonly addButton = viewChild<ButtonComponent>('add');

  /** The grid's own copy. */
  readonly filter = input.required<DataGridFilter>();
  readonly advancedFiltersAddonConfiguration = input.required<AdvancedFiltersAddonConfiguration>();

  readonly filterChange = output<DataGridFilter>();

  protected readonly showFiltersSelector = signal(false);

  private readonly offered = computed(() => this.advancedFiltersAddonConfiguration().advancedFilters());
  private readonly resolvedAdvancedFilters = toSignal(
    toObservable(this.offered).pipe(
      switchMap((filters) => (filters.length ? combineLatest(filters.map(resolve)) : of([]))),
      map((filters) => sortBy(filters).asc(({ name }) => name)),
    ),
    { initialValue: [] },
  );
  /** What the grid's filter began with, without what has been removed since. */
  private readonly entries = linkedSignal<readonly DataGridFilterItem[]>(() => this.filter().filters);
  private readonly added = signal<ReadonlySet<AdvancedFilterComponent>>(new Set());
  /** Entries that none of the offered filters knows. */
  protected readonly foreignEntries = computed(() =>
    this.entries().filter(
      (entry) => !entry.considerAsDefault && !this.offered().some(({ component }) => owns(component.component, entry)),
    ),
  );
  protected readonly activeFilters = computed(() => this.resolvedAdvancedFilters().filter(this.isActive));
  protected readonly inactiveFilters = computed(() =>
    this.resolvedAdvancedFilters().filter((filter) => !this.isActive(filter)),
  );

  protected readonly countRequest$ = new Subject<void>();
  protected readonly loadingExpectedResultsCount = signal(false);
  protected readonly expectedResultsCount = toSignal(
    this.countRequest$.pipe(
      tap(() => this.loadingExpectedResultsCount.set(!!this.advancedFiltersAddonConfiguration().expectedResultsCount$)),
      debounceTime(COUNT_DELAY),
      switchMap(() => this.count()),
    ),
  );

  protected activate(filters: readonly AdvancedFilterComponent[]): void {
    this.added.update((added) => new Set([...added, ...filters]));
    this.showFiltersSelector.set(false);
    this.leadOn(filters[0]);
  }

  protected deactivate(filter: AdvancedFilterComponent): void {
    this.added.update((added) => new Set([...added].filter((one) => one !== filter)));
    this.entries.update((entries) => entries.filter((entry) => !owns(filter, entry)));
    this.countRequest$.next();
    this.leadOn();
  }

  protected readonly removeForeignEntries = (): void => {
    const foreign = this.foreignEntries();
    this.entries.update((entries) => entries.filter((entry) => !foreign.includes(entry)));
    this.countRequest$.next();
  };

  protected deactivateAll(): void {
    this.added.set(new Set());
    this.entries.set([]);
    this.countRequest$.next();
    this.leadOn();
  }

  protected apply(): void {
    // A field hands over the last of its text when it is left.
    blurFocusedElement(this.document);
    // A field that can't be read would let everybody through.
    if (this.host.querySelector('qor-form-control-errors')) focusFirstWrongField(this.host);
    else this.filterChange.emit(this.merge());
  }

  /** What had the focus is gone. It goes to the card of the filter, else to where one is added. */
  private leadOn(filter?: AdvancedFilterComponent): void {
    const find = () => this.cards().find((card) => card.activeFilter().component.component === filter);
    afterNextRender(() => (find() ?? this.addButton())?.focus(), { injector: this.injector });
  }

  private readonly isActive = ({ component: { component } }: ResolvedAdvancedFilter): boolean =>
    this.added().has(component) || this.entries().some((entry) => owns(component, entry));

  /** What the cards say, what no card can say, and the defaults of the page. */
  private merge(): DataGridFilter {
    const merged = new DataGridFilter();
    const own = this.cards().flatMap((card) => card.provideFilterItems());
    for (const { fields, operator, value } of [...own, ...this.foreignEntries()])
      merged.resolveFilter(fields, operator, value);
    for (const { fields, operator, value } of this.filter().getDefaultFilters()) {
      merged.resolveFilter(fields, operator, value, true);
    }
    return merged;
  }

  /** An older number would speak of other filters. */
  private count(): Observable<number | undefined> {
    const { expectedResultsCount$ } = this.advancedFiltersAddonConfiguration();
    if (!expectedResultsCount$) return EMPTY;
    // An older count that was still on its way has just ended.
    this.loadingExpectedResultsCount.set(true);
    return expectedResultsCount$(this.merge()).pipe(
      reportFailure(this.errorHandler),
      defaultIfEmpty(undefined),
      finalize(() => this.loadingExpectedResultsCount.set(false)),
    );
  }
}

const owns = ({ relatedFilters }: AdvancedFilterComponent, { fields }: DataGridFilterItem): boolean =>
  relatedFilters.some((columns) => fields.every((field) => columns.includes(field)));

function resolve({ component, name$, description$ }: AdvancedFilterDefinition): Observable<ResolvedAdvancedFilter> {
  return combineLatest([name$, description$]).pipe(map(([name, description]) => ({ component, name, description })));
}
