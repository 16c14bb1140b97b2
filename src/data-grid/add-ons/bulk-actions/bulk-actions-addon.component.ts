import { Component, type Signal, type TemplateRef, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { finalize } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { ViewportService } from '@core/platform/viewport.service';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { BaseDataGridAddonComponent } from '@data-grid/add-ons/base/base-data-grid-addon.component';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import { TableCellDirective } from '@data-grid/table/table-templates';
import { ButtonComponent } from '@kit/button/button.component';
import { ClickableIconComponent } from '@kit/clickable-icon/clickable-icon.component';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import { HintComponent } from '@kit/hint/hint.component';
import { IonCheckbox } from '@kit/toolkit-fields/ion-checkbox.component';
import { BulkActionsItemCheckboxComponent } from './bulk-actions-item-checkbox.component';
import type { DataGridBulkAction } from './data-grid-bulk-action';

export interface BulkActionsAddonConfiguration {
  /** Some may be offered later than others. */
  actions: Signal<readonly DataGridBulkAction[]>;
}

interface Row {
  id: number | string;
}

/** Lets rows be checked, on as many pages as you like, and does something to all of them at once. */
@Component({
  selector: 'qor-bulk-actions-addon',
  imports: [
    BulkActionsItemCheckboxComponent,
    ButtonComponent,
    ClickDropdownDirective,
    ClickableIconComponent,
    HintComponent,
    IonCheckbox,
    TableCellDirective,
    TranslocoPipe,
  ],
  template: `
    @if (actions().length) {
      <qor-button
        [isDisabled]="!checkedCount()"
        [isLoading]="bulkActionProcessing()"
        [qorClickDropdown]="menu()"
        [qorDropdownDisabled]="!checkedCount() || bulkActionProcessing()"
        [qorDropdownTitle]="('shared.data_grid/actions.bulk_actions.val' | transloco) + ' (' + checkedCount() + ')'"
      >
        {{ 'shared.data_grid/actions.bulk_actions.val' | transloco }}
        @if (checkedCount()) {
          ({{ checkedCount() }})
        }
      </qor-button>
      @if (checkedCount() && !bulkActionProcessing()) {
        <qor-clickable-icon
          icon="close"
          [aria-label]="'shared/actions.cancel_selection.val' | transloco"
          (click)="checkedItemIds.set(noItems)"
        />
      } @else if (!checkedCount()) {
        <qor-hint [text]="'shared.data_grid/labels.no_selected_records.val' | transloco" />
      }
    }

    <ng-template #selectAll>
      <ion-checkbox
        [aria-label]="'shared.data_grid/actions.select_page.val' | transloco"
        [checked]="isAllVisibleItemsChecked()"
        [disabled]="!renderedItemsIds().size"
        [indeterminate]="isSomeVisibleItemsChecked()"
        (ionChange)="checkAllVisibleItems($event.detail.checked)"
      />
    </ng-template>
    <ng-template let-row qorTableCell [typeDef]="rowType">
      <td>
        <qor-bulk-actions-item-checkbox
          [itemChecked]="checkedItemIds().has(row.id)"
          [row]="row"
          (itemCheckedChange)="handleItemCheckedChange(row, $event)"
          (itemRenderedChange)="handleItemRenderChange(row, $event)"
        />
      </td>
    </ng-template>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--qor-space-3);
    }

    ion-checkbox {
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: var(--qor-touch-target);
    }

    /* Within reach of the thumb, wherever in the list the last row was checked. */
    :host(.floating) {
      position: fixed;
      z-index: 10;
      inset: auto 0 0;
      justify-content: center;
      padding: var(--qor-space-2) var(--qor-space-4) calc(var(--qor-space-2) + var(--ion-safe-area-bottom, 0px));
      border-top: 1px solid var(--theme-line);
      background: var(--theme-card);
      visibility: visible;
    }

    :host(.floating) qor-button {
      flex: 1;
      min-width: 0;
      max-width: 24rem;
      overflow-wrap: anywhere;
    }
  `,
  host: { '[class.floating]': 'isMobile() && checkedCount()' },
})
export class BulkActionsAddonComponent extends BaseDataGridAddonComponent<BulkActionsAddonConfiguration> {
  private readonly tellFailure = tellsFailures();
  private readonly translations = inject(TranslocoService);
  private readonly selectAllTemplate = viewChild.required<TemplateRef<unknown>>('selectAll');
  private readonly rowCell = viewChild.required(TableCellDirective);

  protected readonly rowType!: Row;
  protected readonly noItems: ReadonlySet<Row['id']> = new Set();
  protected readonly isMobile = toSignal(inject(ViewportService).isMobile$);
  private readonly configuration = signal<BulkActionsAddonConfiguration | undefined>(undefined);
  protected readonly actions = computed(() => this.configuration()?.actions() ?? []);
  protected readonly bulkActionProcessing = signal(false);

  /** The rows on the screen. */
  protected readonly renderedItemsIds = signal(this.noItems);
  /** Also those of other pages, in the order in which they were checked. */
  protected readonly checkedItemIds = signal(this.noItems);
  protected readonly checkedCount = computed(() => this.checkedItemIds().size);

  private readonly checkedOnScreen = computed(
    () => [...this.renderedItemsIds()].filter((id) => this.checkedItemIds().has(id)).length,
  );
  protected readonly isAllVisibleItemsChecked = computed(
    () => !!this.checkedOnScreen() && this.checkedOnScreen() === this.renderedItemsIds().size,
  );
  protected readonly isSomeVisibleItemsChecked = computed(
    () => !!this.checkedOnScreen() && !this.isAllVisibleItemsChecked(),
  );

  protected readonly menu = computed(() =>
    this.actions().map(({ title, action, isDanger }) => ({
      title: this.translations.translate<string>(title),
      isDanger,
      action: () => this.handleBulkActionCall(action),
    })),
  );

  static withConfiguration(
    configuration: BulkActionsAddonConfiguration,
  ): AddonWithConfiguration<BulkActionsAddonConfiguration> {
    return { type: BulkActionsAddonComponent, configuration };
  }

  override acceptConfiguration(configuration: BulkActionsAddonConfiguration): void {
    this.configuration.set(configuration);
  }

  override provideAdditionalHeadCells(): TableHeadCell[] {
    return [{ title: this.selectAllTemplate(), cellDirective: this.rowCell() }];
  }

  protected handleItemRenderChange({ id }: Row, isRendered: boolean): void {
    this.renderedItemsIds.update((ids) => withOrWithout(ids, [id], isRendered));
  }

  protected handleItemCheckedChange({ id }: Row, isChecked: boolean): void {
    this.checkedItemIds.update((ids) => withOrWithout(ids, [id], isChecked));
  }

  protected checkAllVisibleItems(isChecked: boolean): void {
    this.checkedItemIds.update((ids) => withOrWithout(ids, this.renderedItemsIds(), isChecked));
  }

  /** Runs to its end even when the grid goes. What is checked meanwhile stays checked. */
  protected handleBulkActionCall(action: DataGridBulkAction['action']): void {
    const handled = this.checkedItemIds();
    this.bulkActionProcessing.set(true);
    action([...handled].map(Number))
      .pipe(finalize(() => this.bulkActionProcessing.set(false)))
      .subscribe({
        next: () => this.checkedItemIds.update((ids) => withOrWithout(ids, handled, false)),
        error: this.tellFailure,
      });
  }
}

function withOrWithout<T>(set: ReadonlySet<T>, items: Iterable<T>, isIncluded: boolean): Set<T> {
  const changed = new Set(set);
  for (const item of items) {
    if (isIncluded) changed.add(item);
    else changed.delete(item);
  }
  return changed;
}
