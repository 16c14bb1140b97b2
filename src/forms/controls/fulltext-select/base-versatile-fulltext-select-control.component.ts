import { Component, ErrorHandler, type OnInit, type SimpleChanges, inject, signal } from '@angular/core';
import {
  BehaviorSubject,
  EMPTY,
  type MonoTypeOperatorFunction,
  type Observable,
  ReplaySubject,
  Subject,
  combineLatest,
  debounceTime,
  defaultIfEmpty,
  defer,
  distinctUntilChanged,
  exhaustMap,
  filter,
  finalize,
  map,
  merge,
  mergeWith,
  of,
  share,
  startWith,
  switchMap,
  take,
  tap,
  timer,
} from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { deepEqual } from '@core/lib/deep-equal';
import { isBlank } from '@core/lib/is-blank';
import { isDeepBlank } from '@core/lib/is-deep-blank';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { uniqueBy } from '@core/lib/unique-by';
import { ConfirmService } from '@core/platform/confirm.service';
import type { ModelChangeOptions } from '@forms/controls/base/base-versatile-control-value-accessor.component';
import { CLEAR_VALUE, isClearing, valueOfChoice } from '@forms/controls/select/clear-value';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VERSATILE_PARENT_COMPONENT } from '@kit/versatile/versatile-parent-component.token';
import { FULLTEXT_SELECT } from './fulltext-select.token';
import { FulltextSelectQueries } from './fulltext-select-queries';
import { type InitialValueIdentifier, identifierOf, isInitialValueIdentifier } from './initial-value-identifier';
import { loadPages } from './load-pages';
import { SHORTEST_SEARCH } from './shortest-search';
import { VersatileFulltextSelectControlComponent } from './versatile-fulltext-select-control.component';

const TYPING_PAUSE = 300;

type Options = readonly SelectControlOption[];

/** Loads, searches and chooses the options of a full-text select. Looks extend it and show what it tells. */
@Component({ selector: 'qor-base-versatile-fulltext-select-control', template: '' })
export abstract class BaseVersatileFulltextSelectControl
  extends VersatileFulltextSelectControlComponent
  implements OnInit
{
  private readonly errorHandler = inject(ErrorHandler);
  private readonly confirmService = inject(ConfirmService);
  /** Whatever was loaded before: the label of a choice from the list needs no request. */
  private readonly knownOptions = new Map<unknown, SelectControlOption>();
  /** The gateway has no record for them any more. */
  private readonly goneIdentifiers = new Set<unknown>();
  private hasTickedOptions = false;

  protected readonly baseFulltextSelectControl = inject(FULLTEXT_SELECT);
  protected readonly versatileParentComponent = inject(VERSATILE_PARENT_COMPONENT);
  protected override readonly isChosen = true;
  readonly CLEAR_VALUE = CLEAR_VALUE;
  readonly SHOULD_PROPAGATE_SELECTED_OPTION_FLAG =
    this.baseFulltextSelectControl.SHOULD_PROPAGATE_SELECTED_OPTION_FLAG ?? false;

  /** The options are others now: a setting has changed that only the control with the options knows, as its country. */
  private readonly sourceChange$ = this.versatileParentComponent.changes$.pipe(
    filter((changes) => this.isOfSource(changes)),
    tap(() => {
      this.knownOptions.clear();
      this.goneIdentifiers.clear();
      this.answeredText.set(undefined);
    }),
    share(),
  );

  /** What the user does; the text is null when nothing is searched for. */
  readonly userSearch$ = new Subject<string | null>();
  readonly userScrolledToBottom$ = new Subject<void>();
  readonly userOpenedSelect$ = new Subject<void>();

  readonly isLoading$ = new BehaviorSubject<false | 'lazyScroll' | 'initialValueDefinition'>(false);
  /** What stands in the form for a value that is still on its way. */
  readonly initialValueDefinition$ = new BehaviorSubject<InitialValueIdentifier | null>(null);
  readonly isInitialLoadingCompleted$ = new ReplaySubject<true>(1);
  /** The list had several pages, and all are here. */
  readonly allPaginatedDataLoaded = signal(false);
  /** What the list is the answer to; not yet the text that is being typed. Undefined: it answers nothing. */
  readonly answeredText = signal<string | null | undefined>(undefined);
  /** The latest request of the list brought nothing; asking for more repeats it. */
  readonly hasLoadingFailed = signal(false);

  readonly customOptionTemplate$ = this.baseFulltextSelectControl.customOptionTemplate$ ?? of(null);

  /** As typed, without the pause before it is searched for. A select opens with an empty search. */
  readonly searchText$ = merge(this.userSearch$, this.userOpenedSelect$.pipe(map(() => null))).pipe(
    startWith(null),
    shareUntilDestroyed(),
  );
  readonly isUserSearchActive$ = this.searchText$.pipe(map(Boolean), distinctUntilChanged());

  readonly availableOptions$ = merge(
    this.userOpenedSelect$.pipe(map(() => of(null))),
    this.userSearch$.pipe(map((text) => timer(TYPING_PAUSE).pipe(map(() => text)))),
  ).pipe(
    switchMap((text$) => text$),
    switchMap((text) => this.loadOptions(text).pipe(tap(() => this.answeredText.set(text)))),
    tap(() => this.isInitialLoadingCompleted$.next(true)),
    mergeWith(this.sourceChange$.pipe(map((): Options => []))),
    shareUntilDestroyed(),
  );

  readonly defaultOptions$ = defer(() => this.baseFulltextSelectControl.loadDefaultItems$?.() ?? of([])).pipe(
    map((items) => this.toOptions(items)),
    this.orWithoutAnswer<Options>([]),
    shareUntilDestroyed(),
  );

  /** Opening the select asks once more for what could not be found out before. */
  readonly selectedOptions$ = combineLatest([
    this.value$,
    merge(this.userOpenedSelect$, this.sourceChange$).pipe(startWith(null)),
  ]).pipe(
    map(([value]) => [value].flat().filter((one) => !isBlank(one))),
    switchMap((values) => this.findOptions(values)),
    shareUntilDestroyed(),
  );

  /** What is chosen comes first, but not while the user ticks options: rows would move away under the finger. */
  private readonly optionsOnTop$ = combineLatest([
    this.selectedOptions$,
    this.searchText$.pipe(tap(() => (this.hasTickedOptions = false))),
  ]).pipe(
    filter(() => !this.hasTickedOptions),
    map(([options]) => options),
  );

  readonly allVisibleOptions$ = combineLatest([
    this.optionsOnTop$,
    this.defaultOptions$,
    this.availableOptions$.pipe(startWith([])),
  ]).pipe(
    debounceTime(0),
    map((lists) => uniqueBy(lists.flat(), ({ value }) => this.getValueIdentifier(value))),
    shareUntilDestroyed(),
  );
  readonly isAnyOptionVisible$ = this.allVisibleOptions$.pipe(map((options) => options.length > 0));

  constructor() {
    super();
    this.observeAvailabilityOfOptions();
  }

  /** Not earlier: the identifier of a first value is looked for with the query modifiers of the page. */
  override ngOnInit(): void {
    super.ngOnInit();
    this.observeInitialValueDefinitionChanges();
  }

  /** Closes what the look has opened. */
  protected abstract closeNativeSelect(): void;

  override writeValue(value: unknown): void {
    if (isInitialValueIdentifier(value)) return this.initialValueDefinition$.next(value);
    this.initialValueDefinition$.next(null);
    super.writeValue(value);
  }

  override handleModelChange(value: unknown, options: ModelChangeOptions = {}): void {
    this.initialValueDefinition$.next(null);
    super.handleModelChange(valueOfChoice(value), options);
    if (isClearing(value) || (this.mode === 'default' && !options.isSilent)) this.closeSelect();
  }

  isDisabledOption({ isDisabled, value }: SelectControlOption): boolean {
    return !!isDisabled || !!this.disabledOptionIds?.includes(this.getValueIdentifier(value));
  }

  /** A tap on an option: one is chosen, or ticked among several. */
  onUserSelectOption(value: unknown): void {
    if (this.mode === 'default' || value === CLEAR_VALUE) this.handleModelChange(value);
    else this.onOptionSelect(value);
  }

  /** Ticks an option, or takes its mark away. */
  onOptionSelect(value: unknown): void {
    this.hasTickedOptions = true;
    const current = this.value$.value;
    if (!Array.isArray(current)) return this.handleModelChange(this.mode === 'multiple' ? [value] : value);
    const identifier = this.getValueIdentifier(value);
    const others = current.filter((one) => this.getValueIdentifier(one) !== identifier);
    this.handleModelChange(others.length < current.length ? others : [...current, value]);
  }

  /** Whether a value has labels that haven't come yet. */
  isAwaitingLabels(value: unknown): boolean {
    const identifiers = [value]
      .flat()
      .filter((one) => !isDeepBlank(one))
      .map(this.getValueIdentifier);
    return identifiers.some((identifier) => !this.goneIdentifiers.has(identifier));
  }

  removeWithConfirmation({ label, value }: SelectControlOption): void {
    this.confirmService
      .confirm({ message: 'shared/actions.remove.title', entityName: label })
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe(() => this.onOptionSelect(value));
  }

  closeSelect(): void {
    this.handleBlur();
    this.closeNativeSelect();
  }

  readonly getValueIdentifier = (value: unknown): unknown => {
    const { baseFulltextSelectControl: source } = this;
    return source.getValueIdentifier ? source.getValueIdentifier(value) : value;
  };

  readonly selectOptionsTrackByFn = (_index: number, { value }: SelectControlOption): unknown =>
    this.getValueIdentifier(value);

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.userSearch$.complete();
    this.userScrolledToBottom$.complete();
    this.userOpenedSelect$.complete();
    this.isLoading$.complete();
    this.initialValueDefinition$.complete();
    this.isInitialLoadingCompleted$.complete();
  }

  private get queries(): FulltextSelectQueries {
    return new FulltextSelectQueries(this.baseFulltextSelectControl, this.additionalQueryModifiers);
  }

  private loadOptions(text: string | null): Observable<Options> {
    this.allPaginatedDataLoaded.set(false);
    this.hasLoadingFailed.set(false);
    if (text && text.length < SHORTEST_SEARCH) return of([]);

    const { baseFulltextSelectControl: source, queries } = this;
    const requestPage = (page: number) => {
      this.isLoading$.next('lazyScroll');
      return source.loadItems$(text ? queries.search(text, page) : queries.page(page));
    };
    return loadPages(requestPage, this.userScrolledToBottom$, (error) => this.errorHandler.handleError(error)).pipe(
      tap(({ hasFailed, hasMore, lastPage }) => {
        this.isLoading$.next(false);
        this.hasLoadingFailed.set(hasFailed);
        this.allPaginatedDataLoaded.set(!hasMore && lastPage > 0);
      }),
      map(({ items }) => this.toOptions(items)),
      finalize(() => this.isLoading$.next(false)),
    );
  }

  /** The options of values in their order, at once as far as they are known. */
  private findOptions(values: readonly unknown[]): Observable<Options> {
    const identifiers = values.map(this.getValueIdentifier);
    const findKnown = () => identifiers.map((id) => this.knownOptions.get(id)).filter((option) => !!option);
    const known = findKnown();
    if (known.length === values.length) return of(known);
    return this.loadOptionsByIdentifiers(identifiers).pipe(
      map((options) => (findKnown().length ? findKnown() : options)),
      this.orWithoutAnswer<Options>(known),
      startWith(known),
    );
  }

  /** A moment later: a value comes right after the settings that it belongs to. */
  private loadOptionsByIdentifiers(identifiers: readonly unknown[]): Observable<Options> {
    return timer(0).pipe(
      switchMap(() => this.baseFulltextSelectControl.loadItems$(this.queries.identifiers(identifiers))),
      map(({ data }) => {
        const options = this.toOptions(data);
        for (const id of identifiers) if (!this.knownOptions.has(id)) this.goneIdentifiers.add(id);
        return options;
      }),
    );
  }

  private isOfSource(changes: SimpleChanges): boolean {
    const { versatileInputs } = this.versatileParentComponent;
    return Object.entries(changes).some(
      ([name, { previousValue, currentValue }]) =>
        !versatileInputs.includes(name) && !deepEqual(previousValue, currentValue),
    );
  }

  private toOptions(items: readonly unknown[]): Options {
    const options = items.map((item) => this.baseFulltextSelectControl.mapItemToOption(item));
    for (const option of options) this.knownOptions.set(this.getValueIdentifier(option.value), option);
    return options;
  }

  private observeInitialValueDefinitionChanges(): void {
    combineLatest([this.initialValueDefinition$.pipe(distinctUntilChanged()), this.sourceChange$.pipe(startWith(null))])
      .pipe(
        switchMap(([definition]) =>
          definition
            ? this.userOpenedSelect$.pipe(
                startWith(null),
                exhaustMap(() => this.resolveInitialValue(definition)),
              )
            : EMPTY,
        ),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe((value) => this.replaceInitialValue(value));
  }

  /** Ends without a value when the gateway can't be asked; the next opening tries again. */
  private resolveInitialValue(definition: InitialValueIdentifier): Observable<unknown> {
    const wanted = identifierOf(definition);
    const identifiers = [wanted].flat().filter((identifier) => !isBlank(identifier));
    if (!identifiers.length) return of(Array.isArray(wanted) ? [] : null);

    this.isLoading$.next('initialValueDefinition');
    return this.loadOptionsByIdentifiers(identifiers).pipe(
      take(1),
      map((options) => options.map(({ value }) => value)),
      map((values) => (Array.isArray(wanted) ? values : (values[0] ?? null))),
      reportFailure(this.errorHandler),
      finalize(() => this.isLoading$.next(false)),
    );
  }

  /** Nobody has changed the form by this. */
  private replaceInitialValue(value: unknown): void {
    const control = this.ngControl?.control;
    const { pristine, untouched } = control ?? {};
    this.handleModelChange(value, { isSilent: true });
    if (pristine) control?.markAsPristine();
    if (untouched) control?.markAsUntouched();
  }

  private observeAvailabilityOfOptions(): void {
    this.changes$
      .pipe(
        filter((changes) => 'hideWhenNoOptionsAvailable' in changes || 'additionalQueryModifiers' in changes),
        switchMap(() => (this.hideWhenNoOptionsAvailable ? this.areOptionsAvailable() : of(null))),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe((areAvailable) => {
        if (areAvailable === false) this.versatileParentComponent.addHostCssClass('hidden!');
        else this.versatileParentComponent.removeHostCssClass('hidden!');
        if (areAvailable !== null) this.areInitialOptionsAvailable.emit(areAvailable);
      });
  }

  private areOptionsAvailable(): Observable<boolean | null> {
    return defer(() => this.baseFulltextSelectControl.loadItems$(this.queries.count())).pipe(
      take(1),
      map(({ meta }) => meta.item_count > 0),
      this.orWithoutAnswer<boolean | null>(null),
    );
  }

  /** A request that fails, or ends without an answer, takes nothing else down with it. */
  private orWithoutAnswer<T>(substitute: T): MonoTypeOperatorFunction<T> {
    return (source$) => source$.pipe(reportFailure(this.errorHandler, of(substitute)), defaultIfEmpty(substitute));
  }
}
