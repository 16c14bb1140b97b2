/*
 * Joins a tool bar, add-ons and a table around one query object. Paging, sorting and searching
 * change that object in place and pass it to emitOptions(), which informs the owner and then wakes
 * the signals that depend on it; an add-on may bring an object of its own by the same way. An
 * effect hands the current query to the rendered add-ons, while computed values derive the pages,
 * sort orders and columns for the table. Because the object often stays the same, change is
 * signalled by writing and not by comparing.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  type TemplateRef,
  computed,
  contentChild,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChildren,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { ViewportService } from '@core/platform/viewport.service';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { DataGridPaginator } from '@core/query/data-grid-paginator';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { DataGridAddonRendererComponent } from '@data-grid/add-ons/base/data-grid-addon-renderer.component';
import type { SortChange, SortOrders } from '@data-grid/table/sorting';
import { type TableHeadCell, sortKeyText } from '@data-grid/table/table-head-cell';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { TableBodyDirective, TableExpandedRowDirective } from '@data-grid/table/table-templates';
import { TableComponent } from '@data-grid/table/table.component';
import { IconComponent } from '@kit/icon/icon.component';
import { type DataGridFulltextSearch, DataGridFulltextComponent } from './data-grid-fulltext.component';
import { orderHeadCellsByVisibleCells } from './order-head-cells-by-visible-cells';

type Addons = readonly AddonWithConfiguration[] | null;

/** All null without paging. */
interface PaginatorConfiguration {
  /**
   * Can be null with paging too, as long as no count is known.
   */
  totalItems: number | null;
  /**
   * The template takes null here as the sign that the table has no pages.
   */
  itemsPerPage: number | null;
  pageIndex: number | null;
}

/**
 * A table with a search box and add-ons, all working on one query. The grid loads nothing: whatever the user does changes
 * the query and emits it; the owner loads the rows, writes the total count into the paginator and hands both back.
 */
@Component({
  selector: 'qor-data-grid',
  imports: [
    DataGridAddonRendererComponent,
    DataGridFulltextComponent,
    IconComponent,
    NgTemplateOutlet,
    TableBodyDirective,
    TableComponent,
    TableExpandedRowDirective,
    TranslocoPipe,
  ],
  template: `
    @if (showFulltext() || hasAddons()) {
      <div class="tool-bar">
        @if (isMobile() === false) {
          <ng-container [ngTemplateOutlet]="addons" [ngTemplateOutletContext]="{ $implicit: alwaysPrependAddons() }" />
        }
        <div class="addons prepended" [class.folded]="isFolded()">
          <ng-container [ngTemplateOutlet]="addons" [ngTemplateOutletContext]="{ $implicit: prependAddons() }" />
        </div>
        <div class="middle">
          @if (isMobile() !== false) {
            <ng-container
              [ngTemplateOutlet]="addons"
              [ngTemplateOutletContext]="{ $implicit: alwaysPrependAddons() }"
            />
          }
          @if (isMobile() && hasAddons()) {
            <button
              type="button"
              class="unfold"
              [attr.aria-expanded]="mobileAddonsVisible()"
              [attr.aria-label]="'shared.data_grid/actions.show_tools.val' | transloco"
              (click)="mobileAddonsVisible.set(!mobileAddonsVisible())"
            >
              <qor-icon icon="arrow-button-down" width="16px" />
            </button>
          }
          @if (showFulltext()) {
            <qor-data-grid-fulltext
              [fulltext]="options()?.fulltextSearchKeyword ?? null"
              [includeDeleted]="!!options()?.withDeleted"
              [includeDeletedVisible]="allowFulltextSearchWithinDeleted()"
              (searched)="handleSearch($event)"
            />
          }
        </div>
        <div class="addons" [class.folded]="isFolded()">
          <ng-container [ngTemplateOutlet]="addons" [ngTemplateOutletContext]="{ $implicit: appendAddons() }" />
        </div>
      </div>
    }
    <ng-container [ngTemplateOutlet]="addons" [ngTemplateOutletContext]="{ $implicit: aboveAddons() }" />
    @if (options()) {
      @let paginator = paginatorConfiguration();
      <qor-table
        [actions]="actions()"
        [activePageIndex]="paginator.pageIndex ?? 1"
        [data]="data()"
        [emptyDataMessage]="emptyDataMessage()"
        [extraPrependedCells]="extraPrependedCells()"
        [headCells]="usedHeadCells()"
        [isLoading]="isLoading()"
        [isPaginated]="paginator.itemsPerPage !== null"
        [isSortingEnabled]="true"
        [itemsPerPageCount]="paginator.itemsPerPage ?? 25"
        [rowBackgroundColor]="rowBackgroundColor()"
        [rowIsExpandable]="rowIsExpandable()"
        [sortOrders]="sortOrders()"
        [tableTitle]="tableTitle()"
        [totalItemsCount]="paginator.totalItems"
        [trackByFn]="trackByFn()"
        [useManualSortOrders]="true"
        [useSimplePaginator]="useSimplePaginator()"
        (activePageIndexChange)="handlePaging({ page: $event })"
        (itemsPerPageCountChange)="handlePaging({ perPage: $event })"
        (sortChange)="handleSort($event)"
      >
        <ng-template let-row qorTableBody>
          <ng-container
            [ngTemplateOutlet]="bodyTemplate()?.template ?? null"
            [ngTemplateOutletContext]="{ $implicit: row }"
          />
        </ng-template>
        <ng-template let-row qorTableExpandedRow>
          <ng-container
            [ngTemplateOutlet]="expandedRowTemplate()?.template ?? null"
            [ngTemplateOutletContext]="{ $implicit: row }"
          />
        </ng-template>
      </qor-table>
    }

    <ng-template let-list #addons>
      @for (addon of list; track addon) {
        <qor-data-grid-addon-renderer
          [addonWithConfiguration]="addon"
          (additionalHeadCells)="handleAdditionalHeadCells(addon, $event)"
          (optionsChange)="emitOptions($event)"
        />
      }
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }

    /* The last row and the pages can be scrolled above the bar that an add-on fixes to the screen. */
    :host(:has(.floating)) {
      padding-bottom: 5rem;
    }

    .tool-bar {
      display: flex;
      flex-direction: column;
      gap: var(--qor-space-3);
      padding: var(--qor-space-2) var(--qor-space-4);
    }

    .middle {
      flex: 1;
      display: flex;
      align-items: flex-start;
      gap: var(--qor-space-2);
    }

    qor-data-grid-fulltext {
      flex: 1;
      min-width: 0;
    }

    .addons {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-2);

      &:empty {
        display: none;
      }
    }

    .prepended {
      order: 1;
    }

    /* What an add-on fixes to the screen stays in sight: it makes itself visible again. */
    .folded {
      position: absolute;
      visibility: hidden;
    }

    .unfold {
      flex: none;
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      border-radius: 50%;
      background: var(--theme-color-secondary-fill);
      color: var(--theme-color-secondary-on-fill);
      cursor: pointer;

      qor-icon {
        transition: rotate 0.2s;
      }

      &[aria-expanded='true'] qor-icon {
        rotate: 180deg;
      }
    }

    @media (width >= 768px) {
      .tool-bar {
        flex-flow: row wrap;
      }

      .prepended {
        order: 0;
      }
    }
  `,
})
export class DataGridComponent<R> {
  readonly data = input<readonly R[] | null>();
  readonly isLoading = input(false);
  readonly headCells = input<readonly TableHeadCell[] | null>();
  readonly actions = input<readonly TableRowAction<R>[] | null>();
  readonly tableTitle = input<string | TemplateRef<unknown> | null>();
  readonly emptyDataMessage = input<string | TemplateRef<unknown> | null>();
  readonly rowIsExpandable = input<((row: R) => boolean) | null>();
  readonly rowBackgroundColor = input<((row: R) => string | null | undefined) | null>();
  /**
   * Rows are told apart by their id; a null row or one without an id gives undefined.
   */
  readonly trackByFn = input<(index: number, row: R) => unknown>((_, row) => (row as { id?: unknown } | null)?.id);
  readonly useSimplePaginator = input(false);

  /**
   * Without a query no table is shown, and paging, sorting and searching do nothing.
   */
  readonly dataGridOptions = input<DataGridOptions | null>();
  readonly showFulltext = input(false);
  /**
   * Offers the checkbox beside the search. While false, a search leaves withDeleted as it was.
   */
  readonly allowFulltextSearchWithinDeleted = input(false);
  /** Shows the columns that the query lists, in its order. */
  readonly respectDataGridOptionsCells = input(false);

  /** At the start of the tool bar, and never folded away. */
  readonly alwaysPrependAddons = input<Addons>();
  /**
   * Folded away on mobile until the button opens them. The add-on object itself is the key for its
   * rendering and for its head cells, so replacing it with an equal copy renders it anew and drops
   * the cells it had reported.
   */
  readonly prependAddons = input<Addons>();
  readonly appendAddons = input<Addons>();
  /**
   * Shown between the tool bar and the table, and not subject to folding.
   */
  readonly aboveAddons = input<Addons>();

  /**
   * After paging, sorting or searching this is the object in use, changed in place, so an owner
   * that compares references sees no difference.
   */
  readonly dataGridOptionsChange = output<DataGridOptions>();

  /**
   * The owner's templates are passed on inside templates of the grid's own, because the table
   * looks for them in its own content. Without one, the outlet gets null and shows nothing.
   */
  protected readonly bodyTemplate = contentChild<TableBodyDirective<R>>(TableBodyDirective);
  protected readonly expandedRowTemplate = contentChild<TableExpandedRowDirective<R>>(TableExpandedRowDirective);
  private readonly renderers = viewChildren(DataGridAddonRendererComponent);

  /**
   * Undefined until the viewport has answered. The template compares with false for that reason:
   * alwaysPrependAddons are placed in the middle until the screen is known not to be mobile, and
   * in just one of the two places at a time.
   */
  protected readonly isMobile = toSignal(inject(ViewportService).isMobile$);
  protected readonly mobileAddonsVisible = signal(false);
  /**
   * An unknown screen counts as not folded.
   */
  protected readonly isFolded = computed(() => !!this.isMobile() && !this.mobileAddonsVisible());
  /**
   * Counts neither alwaysPrependAddons nor aboveAddons: the former appear only where a search box
   * or other add-ons bring up the tool bar.
   */
  protected readonly hasAddons = computed(() => !!this.prependAddons()?.length || !!this.appendAddons()?.length);

  /** The owner's object, or that of an add-on. It is changed in place, so every write counts as new. */
  protected readonly options = linkedSignal({
    source: this.dataGridOptions,
    computation: (options) => options,
    // With the default comparison, setting the same object again would notify nobody, and the
    // table would keep showing the old page and sort order.
    equal: () => false,
  });

  /**
   * If the owner hands back the same query object, the input does not notify, even though the
   * total count in it is new. Reading data() makes the new rows trigger the calculation instead,
   * which needs a new array and not one changed in place.
   */
  protected readonly paginatorConfiguration = computed((): PaginatorConfiguration => {
    // The owner counts the results when it brings the rows.
    this.data();
    const paginator = this.options()?.paginator;
    // An inactive paginator may still hold numbers; they are not passed on.
    if (!paginator?.isActive) return { totalItems: null, itemsPerPage: null, pageIndex: null };
    // With 42 results, 10 per page and page 2 this gives 42, 10 and 2.
    return { totalItems: paginator.totalItems ?? null, itemsPerPage: paginator.perPage, pageIndex: paginator.page };
  });

  /**
   * The columns stay as given unless there is a query and the owner wants its list respected.
   */
  protected readonly usedHeadCells = computed(() => {
    const [headCells, options] = [this.headCells() ?? [], this.options()];
    return options && this.respectDataGridOptionsCells() ? listedHeadCells(headCells, options) : headCells;
  });

  /**
   * Covers the sortable columns among the given ones, including those that the query hides.
   * Without a query the result is empty.
   */
  protected readonly sortOrders = computed((): SortOrders => {
    const sorter = this.options()?.sorter;
    // Drops columns without a sort key, as there is nothing to ask the sorter about.
    const sortKeys = (this.headCells() ?? []).flatMap(({ sortKey }) => (sortKey ? [sortKey] : []));
    // A sort key need not be a plain string, so sortKeyText() makes the property name, while the
    // sorter gets the key itself.
    return Object.fromEntries(
      sorter ? sortKeys.map((sortKey) => [sortKeyText(sortKey), sorter.getItemSortDirection(sortKey)]) : [],
    );
  });

  /**
   * Head cells by the add-on that reported them. The weak map lets go of add-ons that are no
   * longer used elsewhere. It is changed in place, hence the comparison that treats every write as
   * a change.
   */
  private readonly cellsOfAddons = signal(new WeakMap<AddonWithConfiguration, TableHeadCell[]>(), {
    equal: () => false,
  });
  /**
   * The order follows the lists of add-ons and not the moment at which each reported its cells.
   * Cells from alwaysPrependAddons and aboveAddons are not included.
   */
  protected readonly extraPrependedCells = computed(() => {
    const cells = this.cellsOfAddons();
    return [...(this.prependAddons() ?? []), ...(this.appendAddons() ?? [])].flatMap((addon) => cells.get(addon) ?? []);
  });

  constructor() {
    // Runs again when the query is written and when renderers come or go, so an add-on that
    // appears later also gets the current query.
    effect(() => {
      for (const renderer of this.renderers()) renderer.writeOptions(this.options());
    });
  }

  protected handlePaging(change: Partial<Pick<DataGridPaginator, 'page' | 'perPage'>>): void {
    const options = this.options();
    if (!options) return;
    // Only the given key changes: { page: 3 } leaves perPage alone.
    Object.assign(options.paginator, change);
    this.emitOptions(options);
  }

  protected handleSort({ field, direction }: SortChange): void {
    const options = this.options();
    if (!options) return;
    // A column can sort by several fields: 'name' becomes ['name'], and ['last_name',
    // 'first_name'] stays as it is. Each field gets the same direction.
    for (const name of [field].flat()) options.sorter.resolveItem(name, direction);
    // The rows on a later page would be different ones in the new order, so reading starts over.
    options.paginator.page = 1;
    this.emitOptions(options);
  }

  protected handleSearch({ fulltext, includeDeleted }: DataGridFulltextSearch): void {
    const options = this.options();
    if (!options) return;
    // Clearing sends null, which is stored as undefined.
    options.fulltextSearchKeyword = fulltext ?? undefined;
    // Undefined means that the choice was not offered, which is different from false.
    if (includeDeleted !== undefined) options.withDeleted = includeDeleted;
    // Fewer results may have fewer pages, so the page reached before might not exist any more.
    if (options.paginator.isActive) options.paginator.page = 1;
    this.emitOptions(options);
  }

  protected handleAdditionalHeadCells(addon: AddonWithConfiguration, cells: TableHeadCell[]): void {
    // A Map's set() returns the map itself, so update() writes the same object back. Cells
    // reported earlier by this add-on are replaced.
    this.cellsOfAddons.update((known) => known.set(addon, cells));
  }

  /**
   * The owner hears of the change first. Setting the signal afterwards updates the grid without
   * waiting for the owner to hand the query back, and makes an add-on's object the current one
   * until the input brings another.
   */
  protected emitOptions(options: DataGridOptions): void {
    this.dataGridOptionsChange.emit(options);
    this.options.set(options);
  }
}

/** A column without a template of its own is always shown. */
function listedHeadCells(headCells: readonly TableHeadCell[], options: DataGridOptions): TableHeadCell[] {
  // With visibleCells ['name'], a column whose template has the id 'name' stays and one with
  // 'email' goes. If the query has no such list, every column with an id goes.
  return orderHeadCellsByVisibleCells(headCells, options).flatMap((cell) => {
    const { cellDirective } = cell;
    // A copy without isVisible$, so the column no longer depends on that stream and the owner's
    // object stays unchanged.
    if (!cellDirective) return [{ ...cell, isVisible$: undefined }];
    // A template without an id cannot be listed, so its column stays.
    return !cellDirective.id || options.visibleCells?.includes(cellDirective.id) ? [cell] : [];
  });
}
