/*
 * Offers a menu that puts a grid into a saved view, saves its query as a new view or replaces the
 * chosen view with it. The grid's options come in through writeOptions; the first ones start
 * loading the views, and later ones are compared by settle, which sets the flags behind the label
 * and the menu. Choosing a view does not change the query here: the id is stored first, then a
 * callback lets the owner restore the query from storage. A load and a choice made in the menu
 * share one subscription, so that the later cancels the earlier.
 */
import { Component, DestroyRef, ErrorHandler, Injector, computed, inject, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, Subscription, filter, forkJoin, switchMap, take, tap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ConfirmService } from '@core/platform/confirm.service';
import { DialogService } from '@core/platform/dialog.service';
import { DataGridOptions } from '@core/query/data-grid-options';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { AddonTriggerComponent } from '@data-grid/add-ons/base/addon-trigger.component';
import { BaseDataGridAddonComponent } from '@data-grid/add-ons/base/base-data-grid-addon.component';
import { DataView } from '@data-grid/views/records/data-view';
import { DataViewStorageService } from '@data-grid/views/storage/data-view-storage.service';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import { DataGridDataViewFormComponent } from './data-grid-data-view-form.component';
import { DataGridDataViewsManagerComponent } from './data-grid-data-views-manager.component';
import type { RemoteDataViewRevision } from './remote-data-view-revision';
import { SavedViewsService } from './saved-views.service';

export interface DataViewsAddonConfiguration {
  /** The kind of the saved views. Without it there are none. */
  dataViewType?: string;
  /** Where the phone keeps the state of the grid. */
  frontendDataViewType: string;
  /**
   * Called again for each comparison that is made while no saved view is chosen; the result is not
   * kept.
   */
  defaultDataViewOptionsFactory: () => DataGridOptions;
  /** Told once the choice has been stored: the owner then restores its query from there. */
  remoteDataViewChangeCallback?: (revision: RemoteDataViewRevision | null) => void;
  /** Leaves the filters that the page adds by itself out of saved views and of comparisons. */
  ignoreDefaultFilters?: boolean;
}

/** Keeps views of a grid under names, and shows the grid in one of them. */
@Component({
  selector: 'qor-data-views-addon',
  imports: [AddonTriggerComponent, ClickDropdownDirective],
  providers: [SavedViewsService],
  template: `
    <qor-addon-trigger
      icon="binocular"
      [isActive]="!!activeRemoteDataView()"
      [label]="label()"
      [qorClickDropdown]="menu()"
    />
  `,
})
export class DataViewsAddonComponent extends BaseDataGridAddonComponent<DataViewsAddonConfiguration> {
  /**
   * Handed to the manager dialog, whose component injects the SavedViewsService that is provided
   * here.
   */
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly translations = inject(TranslocoService);
  private readonly confirmService = inject(ConfirmService);
  private readonly dialogs = inject(DialogService);
  private readonly modalForms = inject(ModalFormService);
  private readonly storage = inject(DataViewStorageService);
  private readonly savedViews = inject(SavedViewsService);

  private readonly configuration = signal<DataViewsAddonConfiguration | undefined>(undefined);
  /**
   * Counts the replacements of the chosen view since it was chosen. Replacing view 7 twice tells
   * the owner { id: 7, revision: 1 } and then { id: 7, revision: 2 }, so the value differs
   * although the id does not.
   */
  private currentDataViewRevision = 0;
  /** A check of the stored choice, or a new choice that is being stored; the later one wins. */
  private checking = Subscription.EMPTY;

  /** Null until they have been loaded. */
  protected readonly availableDataViews = signal<readonly DataView[] | null>(null);
  protected readonly activeRemoteDataView = signal<DataView | null>(null);
  /**
   * More than the absence of a chosen view: with none chosen and a filter added this is false, and
   * the label speaks of an unsaved view.
   */
  protected readonly usingDefaultView = signal(false);
  /** The grid no longer shows the chosen view as it was saved. */
  protected readonly remoteViewEdited = signal(false);

  protected readonly label = computed(() => {
    const view = this.activeRemoteDataView();
    // An edited view loses its name here and falls through to the unsaved label, since
    // usingDefaultView is false as long as a view is chosen.
    if (view && !this.remoteViewEdited()) return view.name;
    return this.translations.translate<string>(
      this.usingDefaultView()
        ? 'modules.data_views/labels.default_view.val'
        : 'modules.data_views/labels.unsaved_view.val',
    );
  });

  protected readonly menu = computed((): DropdownItem[] => {
    const [views, active] = [this.availableDataViews(), this.activeRemoteDataView()];
    const translate = (key: string, name?: string): string => this.translations.translate(key, { name });
    // No load has succeeded yet, so the one entry starts another. A reload that fails later keeps
    // the earlier list and the full menu.
    if (!views) return [{ title: translate('shared/actions.try_again.val'), action: () => this.initDataViews() }];
    // Decides on two entries. Saving is offered without a chosen view or with an edited one;
    // replacing needs a view that is both chosen and edited. A view shown just as it was saved
    // gets neither.
    const isEdited = this.remoteViewEdited();
    return [
      {
        title: translate('modules.data_views/labels.default_view.val'),
        isSelected: this.usingDefaultView(),
        action: () => this.useRemoteDataView(null),
      },
      ...views.map((view) => ({
        title: view.name,
        isSelected: view.id === active?.id,
        action: () => this.useRemoteDataView(view),
      })),
      ...(!active || isEdited
        ? [
            {
              title: translate('modules.data_views/actions.save_current_view.val'),
              action: () => this.openSaveViewDialog(),
            },
          ]
        : []),
      ...(active && isEdited
        ? [
            {
              title: translate('modules.data_views/actions.replace_current_view.val', active.name),
              action: () => this.openConfirmDialog(active),
            },
          ]
        : []),
      { title: translate('modules.data_views/actions.open_view_manager.val'), action: () => this.openManager() },
    ];
  });

  static withConfiguration(
    configuration: DataViewsAddonConfiguration,
  ): AddonWithConfiguration<DataViewsAddonConfiguration> {
    return { type: DataViewsAddonComponent, configuration };
  }

  constructor() {
    super();
    // The field is read at the moment of destruction, because each load and each choice puts a new
    // subscription into it.
    this.destroyRef.onDestroy(() => this.checking.unsubscribe());
  }

  override acceptConfiguration(configuration: DataViewsAddonConfiguration): void {
    // Nothing is loaded yet: that waits for the first options, and initDataViews gives up if the
    // configuration is not there by then.
    this.configuration.set(configuration);
  }

  override writeOptions(options: DataGridOptions): void {
    super.writeOptions(options);
    // An empty list counts as loaded too. Until a load succeeds, each write starts a new one and
    // cancels the one under way.
    if (this.availableDataViews()) this.settle(options);
    else this.initDataViews(options);
  }

  /** Reads the saved views and the choice among them. */
  protected initDataViews(options = this.options()): void {
    const configuration = this.configuration();
    if (!configuration || !options) return;
    const { dataViewType, frontendDataViewType } = configuration;
    // An empty list rather than null, so that the menu does not offer to try again and the next
    // write goes straight to settle.
    if (!dataViewType) return this.availableDataViews.set([]);
    // An older load that finished late could otherwise put back a choice that no longer holds.
    this.checking.unsubscribe();
    // forkJoin waits for both sources to complete: take(1) sees to that for the list, while the
    // stored view has to complete by itself. If either fails, neither result is used.
    this.checking = forkJoin([
      this.savedViews.getAll(dataViewType).pipe(take(1)),
      this.storage.getStoredView(frontendDataViewType),
    ]).subscribe({
      next: ([views, stored]) => {
        // Set before settle, which compares with this view. A stored id that is missing from the
        // list, as after a deletion, gives null, and the query is then compared with the default
        // view.
        this.activeRemoteDataView.set(views.find(({ id }) => id === stored?.remoteViewId) ?? null);
        this.availableDataViews.set(views);
        this.settle(this.options() ?? options);
      },
      error: (error: unknown) => {
        this.errorHandler.handleError(error);
        // The label has to fit the query even without the list, so the comparison still runs, with
        // the choice as it was before.
        this.settle(this.options() ?? options);
      },
    });
  }

  protected useRemoteDataView(view: DataView | null): void {
    // A check still under way would read the earlier choice from storage and set it over the new
    // one.
    this.checking.unsubscribe();
    this.checking = this.useRemoteDataView$(view).subscribe();
  }

  /**
   * The signals change as soon as this is called, so the menu answers at once, but the callback
   * waits until the state has been stored, because the owner reads it from there. Without a
   * configuration the stream ends with no value.
   */
  protected useRemoteDataView$(view: DataView | null, isReplaced = false): Observable<void> {
    const configuration = this.configuration();
    if (!configuration) return EMPTY;
    this.activeRemoteDataView.set(view);
    // True until the grid comes with the query of the view.
    this.remoteViewEdited.set(false);
    this.usingDefaultView.set(!view);
    // Changes, search text and page belong to the query that is being left. They are named as null
    // because a field that is left out keeps its stored value.
    const state = { remoteViewId: view?.id ?? null, localViewData: null, fulltextSearch: null, paginatorData: null };
    return this.storage.storeView(configuration.frontendDataViewType, state).pipe(
      tap(() => {
        this.currentDataViewRevision = isReplaced ? this.currentDataViewRevision + 1 : 0;
        // The default view has no id, so the owner is told null.
        const revision = view && { id: view.id, revision: this.currentDataViewRevision };
        configuration.remoteDataViewChangeCallback?.(revision);
      }),
    );
  }

  protected openSaveViewDialog(): void {
    // Taken before the dialog opens, so what is saved is the query as it was when the user asked
    // for it.
    const view = this.describeCurrentView();
    this.modalForms.create<DataView, void>({
      modalTitle$: this.translations.selectTranslate('modules.data_views/actions.save_current_view.title'),
      formComponent: { standaloneComponent: DataGridDataViewFormComponent },
      // The view has to be created first, because its new id is what gets stored as the choice.
      // Name and type are spread last and win over the description of the query.
      afterSubmit$: ({ name }) =>
        this.savedViews
          .create(new DataView({ ...view, name, type: this.configuration()?.dataViewType }))
          .pipe(switchMap((created) => this.useRemoteDataView$(created))),
      // Brings the new view into the menu; the choice is read back from storage, where it has just
      // been put.
      observer: () => this.initDataViews(),
    });
  }

  protected openConfirmDialog(replaced: DataView): void {
    const view = this.describeCurrentView();
    // A refusal stops at the filter. Otherwise the current query is spread over the old view,
    // which keeps whatever the query does not describe, such as its id. If the view has been
    // deleted meanwhile, replace gives null and the stored choice is dropped instead.
    this.confirmService
      .confirmOrDecline({
        message: 'modules.data_views/actions.replace_current_view.title',
        description: 'modules.data_views/actions.replace_current_view.desc',
        confirmMessage: 'shared/actions.ok.val',
        declineMessage: 'shared/actions.close.val',
        translationVariables: { name: replaced.name },
      })
      .pipe(
        filter((isConfirmed) => isConfirmed),
        switchMap(() => this.savedViews.replace(new DataView({ ...replaced, ...view }))),
        switchMap((updated) => (updated ? this.useRemoteDataView$(updated, true) : this.forgetRemoteDataView$())),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({
        // Needed after both outcomes: a replaced view comes back with its new content, and a
        // forgotten one is cleared from activeRemoteDataView, as the stored id is now null.
        next: () => this.initDataViews(),
        error: (error: unknown) => this.errorHandler.handleError(error),
      });
  }

  protected openManager(): void {
    // Each change made in the dialog loads the views again here. If the view in use was deleted
    // there, its stored id finds nothing and the choice becomes null.
    this.dialogs
      .openDialog<DataGridDataViewsManagerComponent>({
        title$: this.translations.selectTranslate('modules.data_views/actions.open_view_manager.val'),
        componentData: { standaloneComponent: DataGridDataViewsManagerComponent, parentInjector: this.injector },
        componentParams: { viewType: this.configuration()?.dataViewType },
      })
      .subscribe(({ componentInstance }) => componentInstance.dataViewsChange.subscribe(() => this.initDataViews()));
  }

  /** The grid goes on with the query that it has. */
  private forgetRemoteDataView$(): Observable<void> {
    const configuration = this.configuration();
    // Stores the id alone, unlike useRemoteDataView$, so search text, page and local changes
    // survive. The callback is not called, as there is nothing to restore.
    return configuration ? this.storage.storeView(configuration.frontendDataViewType, { remoteViewId: null }) : EMPTY;
  }

  /** What of the grid's query a saved view keeps. */
  private describeCurrentView() {
    // Without options this is undefined, which adds nothing when it is spread into a new DataView.
    return this.options()?.getInDataViewJSON({ removeDefaultFilters: this.configuration()?.ignoreDefaultFilters });
  }

  /** Compares the query with the chosen view, or else with the default one. */
  private settle(options: DataGridOptions): void {
    const configuration = this.configuration();
    if (!configuration) return;
    // The same removal as in describeCurrentView; otherwise a view saved without the page's
    // filters would look edited right after saving.
    const comparison = { removeDefaultFilters: configuration.ignoreDefaultFilters };
    const isSameAs = (other: DataGridOptions): boolean => DataGridOptions.areOptionsSame(options, other, comparison);
    const view = this.activeRemoteDataView();
    // At most one of the two flags becomes true. A chosen view plus an added filter gives edited
    // and not default; no chosen view and an untouched query gives the reverse.
    this.remoteViewEdited.set(!!view && !isSameAs(DataGridOptions.parseFromJSON(view)));
    this.usingDefaultView.set(!view && isSameAs(configuration.defaultDataViewOptionsFactory()));
  }
}
