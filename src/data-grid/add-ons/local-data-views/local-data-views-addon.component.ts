/*
 * Remembers the query of a grid and shows a button that undoes the user's changes. Each written
 * query goes as a copy into a stream, where evaluate loads the baseline, stores the state if there
 * is a place for it, and answers whether the button is needed. The baseline consists of the
 * default options, overlaid with the saved view in use. resetOptions loads that same baseline,
 * gives it to the grid and clears the stored changes.
 */
import { Component, DestroyRef, ErrorHandler, inject, signal } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import {
  type Observable,
  Subject,
  Subscription,
  defaultIfEmpty,
  map,
  of,
  pairwise,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { cloneDataGridOptions } from '@core/query/create-data-grid-options';
import { DataGridOptions } from '@core/query/data-grid-options';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { BaseDataGridAddonComponent } from '@data-grid/add-ons/base/base-data-grid-addon.component';
import type { DataView } from '@data-grid/views/records/data-view';
import { DataViewStorageService } from '@data-grid/views/storage/data-view-storage.service';
import { IconButtonComponent } from '@kit/icon-button/icon-button.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { describeViewState, isViewChanged } from './describe-view-state';

export interface LocalDataViewsAddonConfiguration {
  /** Where the phone keeps the state of the grid. Without it nothing is kept. */
  frontendDataViewType?: string;
  defaultDataViewOptionsFactory?: () => DataGridOptions;
  /** Leaves the filters that the page adds by itself out of comparisons and of what is kept. */
  ignoreDefaultFilters?: boolean;
  /** Follows the figure that is chosen above the grid. */
  dataGridStatisticsFragmentObserverFn$?: () => Observable<string | null>;
}

/**
 * Used for every copy made here, so that written queries, the baseline and the options put back
 * are all cloned alike.
 */
const KEEP_DEFAULTS = { preserveFiltersDefaultFlag: true };

/** Remembers how a grid is left, and leads back to how it was before the user changed it. */
@Component({
  selector: 'qor-local-data-views-addon',
  imports: [IconButtonComponent, TooltipDirective, TranslocoPipe],
  template: `
    @if (isLocalViewActive()) {
      @let label = 'shared.data_grid/actions.clear_view.val' | transloco;
      <qor-icon-button
        qorAtom="danger"
        iconName="reset-settings-to-default"
        size="18px"
        [attr.aria-label]="label"
        [qorTooltip]="label"
        (click)="resetOptions()"
      />
    }
  `,
})
export class LocalDataViewsAddonComponent extends BaseDataGridAddonComponent<LocalDataViewsAddonConfiguration> {
  private readonly errorHandler = inject(ErrorHandler);
  /**
   * May be missing. Nothing is stored then, and with a frontendDataViewType set the baseline is
   * unknown.
   */
  private readonly storage = inject(DataViewStorageService, { optional: true });
  private readonly writtenOptions$ = new Subject<DataGridOptions>();

  private configuration: LocalDataViewsAddonConfiguration = {};
  private resetting = Subscription.EMPTY;

  protected readonly isLocalViewActive = signal(false);

  static withConfiguration(
    configuration: LocalDataViewsAddonConfiguration,
  ): AddonWithConfiguration<LocalDataViewsAddonConfiguration> {
    return { type: LocalDataViewsAddonComponent, configuration };
  }

  constructor() {
    super();
    // startWith makes the first query a pair, [undefined, first]; without it pairwise would stay
    // silent until the second. switchMap drops the evaluation of an older query as soon as a newer
    // one is written.
    const evaluation = this.writtenOptions$
      .pipe(
        startWith(undefined),
        pairwise(),
        switchMap(([previous, current]) =>
          // One failure costs one evaluation; the next query is kept again.
          this.evaluate(current, previous).pipe(reportFailure(this.errorHandler)),
        ),
      )
      .subscribe((isActive) => {
        this.isLocalViewActive.set(isActive);
        this.setDataGridAddonVisibility(isActive);
      });
    inject(DestroyRef).onDestroy(() => {
      evaluation.unsubscribe();
      this.resetting.unsubscribe();
    });
  }

  override acceptConfiguration(configuration: LocalDataViewsAddonConfiguration): void {
    this.configuration = configuration;
  }

  override writeOptions(options: DataGridOptions): void {
    super.writeOptions(options);
    // The copy keeps the previous query as it was. clearOptions, for one, changes the options in
    // place, and both halves of a pair would then look the same.
    this.writtenOptions$.next(cloneDataGridOptions(options, KEEP_DEFAULTS));
  }

  /** Back to the saved view in use, else to the default one. */
  protected resetOptions(): void {
    this.resetting.unsubscribe();
    this.resetting = this.loadBaseline().subscribe((baseline) => {
      const options = this.options();
      if (!options) return;
      // The signal gets a copy of its own. Without a baseline there is nothing to put in its
      // place, so the present options are emptied instead.
      if (baseline) this.options.set(cloneDataGridOptions(baseline, KEEP_DEFAULTS));
      else clearOptions(options);
      // Needed in both cases, and above all after clearOptions, which changes the object without
      // setting the signal.
      this.emitOptionsChanges();
      const { frontendDataViewType } = this.configuration;
      if (baseline && frontendDataViewType) {
        // The id of the saved view is not named here, so the choice stays and the next baseline is
        // again built on that view.
        const nothing = { fulltextSearch: null, paginatorData: null, localViewData: null };
        this.resetting.add(this.storage?.storeView(frontendDataViewType, nothing).subscribe());
      }
    });
  }

  /** Stores the query, and tells whether there is something to reset. */
  private evaluate(current?: DataGridOptions, previous?: DataGridOptions): Observable<boolean> {
    // Satisfies the types: pairs start with [undefined, first], so the second half is a written
    // query.
    if (!current) return of(false);
    const { frontendDataViewType, ignoreDefaultFilters, dataGridStatisticsFragmentObserverFn$ } = this.configuration;
    // The baseline is loaded once for a query. After that each value of the fragment stream stores
    // and compares anew, until the next query takes over; without such a stream a single null does
    // it once.
    return this.loadBaseline().pipe(
      switchMap((baseline) =>
        (dataGridStatisticsFragmentObserverFn$?.() ?? of(null)).pipe(
          map((fragment) => ({ baseline, current, previous, fragment, ignoreDefaultFilters })),
        ),
      ),
      switchMap((comparison) => {
        const stored$ =
          frontendDataViewType && this.storage?.storeView(frontendDataViewType, describeViewState(comparison));
        // The answer waits until the state has been stored. Where nothing is stored, one undefined
        // stands in, since an empty stream would give no answer at all.
        return (stored$ || of(undefined)).pipe(map(() => isViewChanged(comparison)));
      }),
    );
  }

  /** What the grid shows while its user has changed nothing; null when nobody knows. */
  private loadBaseline(): Observable<DataGridOptions | null> {
    const { frontendDataViewType, defaultDataViewOptionsFactory } = this.configuration;
    const defaults = defaultDataViewOptionsFactory?.() ?? null;
    if (!frontendDataViewType) return of(defaults);
    // A saved view can be in use but cannot be looked up, or there are no defaults to lay it over.
    // With null, isViewChanged goes by search text and active filters alone.
    if (!this.storage || !defaults) return of(null);
    return this.loadChosenView(this.storage, frontendDataViewType).pipe(
      map((view) => {
        const baseline = cloneDataGridOptions(defaults, KEEP_DEFAULTS);
        if (!view) return baseline;
        const { sorter, filter, visibleCells } = DataGridOptions.parseFromJSON(view);
        // Sorting, filters and visible cells come from the saved view; the page, the search text
        // and the rest stay those of the defaults.
        return Object.assign(baseline, { sorter, filter, visibleCells });
      }),
    );
  }

  private loadChosenView(storage: DataViewStorageService, dataViewType: string): Observable<DataView | null> {
    // Gives exactly one value unless it fails: take(1) ends a source that goes on, and
    // defaultIfEmpty turns one that ends without a view into null, so that the defaults apply.
    return storage.getStoredView(dataViewType).pipe(
      switchMap((stored) =>
        stored?.remoteViewId ? storage.loadRemoteView(dataViewType, stored.remoteViewId) : of(null),
      ),
      take(1),
      defaultIfEmpty(null),
    );
  }
}

/**
 * Works on the given object itself. Sorting, visible cells and page are left as they are.
 */
function clearOptions(options: DataGridOptions): void {
  options.fulltextSearchKeyword = undefined;
  options.withDeleted = false;
  options.filter.removeAllFilters();
}
