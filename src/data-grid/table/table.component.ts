/*
 * Draws the rows of one page with head, menus, expanded rows and pagination, and reports what the
 * user wants. Inputs flow into computed signals: the head cells and actions are reduced to the
 * available ones, and columns and cells follow from those. Row order and sort orders are local
 * copies of their inputs: a user's change shows at once, and a new input value replaces it. Page
 * and page size are two-way models. The cells of a row must come in the same order as `columns`,
 * because head and cells are matched through that list.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  ElementRef,
  type TemplateRef,
  computed,
  contentChild,
  inject,
  input,
  linkedSignal,
  model,
  output,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type ReorderEndCustomEvent } from '@ionic/angular';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { ViewportService } from '@core/platform/viewport.service';
import { IconComponent } from '@kit/icon/icon.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { ReorderKeysDirective } from '@kit/reorder-keys/reorder-keys.directive';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { TimesPipe } from '@kit/times/times.pipe';
import { OfRowPipe } from './of-row.pipe';
import { onlyAvailable } from './only-available';
import { type SortChange, type SortOrders, sortChangesOf } from './sorting';
import { TableCellsDirective } from './table-cells.directive';
import { OWN_COLUMN, toTableColumns } from './table-column';
import { TABLE_CONFIGURATION } from './table-configuration.token';
import { type TableHeadCell, sortKeyText } from './table-head-cell';
import { TableHeadComponent } from './table-head.component';
import { TablePaginationComponent } from './table-pagination.component';
import type { TableRowAction } from './table-row-action';
import { TableRowContextMenuDirective } from './table-row-context-menu.directive';
import { TableRowMenuComponent } from './table-row-menu.component';
import { TableBodyDirective, TableExpandedRowDirective } from './table-templates';

/**
 * One entry of what `rowsOrderChange` emits; `id` is undefined for a row that has none.
 */
export interface RowOrder {
  id: unknown;
  /** Counted from 1. */
  order: number;
}

/**
 * Accepts any kind of row, null included, and gives undefined where there is no `id`.
 */
const idOf = (row: unknown): unknown => (row as { id?: unknown } | null)?.id;

/**
 * Rows in columns. The table neither loads nor sorts: the page gives it the rows of one page and listens to what is
 * wanted. Where there is little room, each row becomes a card with the main column on top.
 *
 *     <qor-table [data]="views()" [headCells]="[{ title: 'shared/labels.name.val', isFullWidth: true }]">
 *       <ng-template qorTableBody let-view [typeDef]="viewType"><td>{{ view.name }}</td></ng-template>
 *     </qor-table>
 */
@Component({
  selector: 'qor-table',
  imports: [
    IconComponent,
    IonReorder,
    IonReorderGroup,
    ReorderKeysDirective,
    NgTemplateOutlet,
    NoResultsComponent,
    SkeletonComponent,
    StringTemplateOutletDirective,
    TableCellsDirective,
    OfRowPipe,
    TableHeadComponent,
    TablePaginationComponent,
    TableRowContextMenuDirective,
    TableRowMenuComponent,
    TimesPipe,
    TranslocoPipe,
  ],
  template: `
    @if (tableTitle()) {
      <div class="table-title">
        <ng-container *qorStringTemplateOutlet="tableTitle()">{{ tableTitle() }}</ng-container>
      </div>
    }
    @let canFixCells = isMobile() === false;
    <div class="scroller">
      <table
        role="table"
        [attr.aria-busy]="isLoading()"
        [class.has-actions]="availableActions().length"
        [class.table-empty]="data()?.length === 0"
        [inert]="isLoading()"
        [style.--leads]="leadsCount()"
      >
        <qor-table-head
          role="rowgroup"
          [canFixCells]="canFixCells"
          [columns]="columns()"
          [hasActions]="!!availableActions().length"
          [isSortingEnabled]="isSortingEnabled()"
          [sortOrders]="shownSortOrders()"
          (sorted)="handleSort($event)"
        />
        <ion-reorder-group
          role="rowgroup"
          [disabled]="!isOrderable()"
          [qorTableCells]="columns()"
          (ionReorderEnd)="handleReorder($event)"
        >
          @for (row of rows(); track trackByFn()($index, row)) {
            @let isExpanded = expandedRows().has(row);
            <tr
              role="row"
              [actions]="availableActions()"
              [qorTableRowContextMenu]="row"
              [style.background-color]="rowsBackgroundColors().get(row)"
            >
              @if (isOrderable()) {
                <td>
                  <ion-reorder
                    [attr.aria-label]="'shared.data_grid/actions.move_row.val' | transloco | ofRow: row"
                    (qorReorderKeys)="moveRow($index, $index + $event)"
                  >
                    <qor-icon icon="drag" width="16px" />
                  </ion-reorder>
                </td>
              }
              @if (expandableRows(); as expandable) {
                <td>
                  @if (expandable.has(row)) {
                    <button
                      type="button"
                      class="toggle"
                      [attr.aria-expanded]="isExpanded"
                      [attr.aria-label]="'shared.data_grid/actions.expand_row.val' | transloco | ofRow: row"
                      (click)="toggleRow(row)"
                    >
                      <qor-icon icon="arrow-button-down" width="14px" />
                    </button>
                  }
                </td>
              }
              @for (cell of globalCells(); track cell) {
                <td>{{ propertyOf(row, cell.displayProperty) }}</td>
              }
              @for (cell of extraCells(); track cell) {
                <ng-container *ngTemplateOutlet="cell.cellDirective?.template ?? null; context: { $implicit: row }" />
              }
              @if (bodyTemplate(); as body) {
                <ng-container *ngTemplateOutlet="body.template; context: { $implicit: row }" />
              }
              @for (cell of dynamicCells(); track cell) {
                <ng-container *ngTemplateOutlet="cell.cellDirective?.template ?? null; context: { $implicit: row }" />
              }
              @if (availableActions().length) {
                <td class="menu"><qor-table-row-menu [actions]="availableActions()" [row]="row" /></td>
              }
            </tr>
            @if (isExpanded && expandedRowTemplate(); as expandedRow) {
              <tr role="row" class="expanded">
                <td colspan="100">
                  <ng-container *ngTemplateOutlet="expandedRow.template; context: { $implicit: row }" />
                </td>
              </tr>
            }
          }
        </ion-reorder-group>
      </table>
    </div>
    @if (!rows().length) {
      @if (isLoading()) {
        @for (copy of 5 | times; track $index) {
          <qor-skeleton variant="paragraph" />
        }
      } @else if (emptyDataMessage()) {
        <div class="message">
          <ng-container *qorStringTemplateOutlet="emptyDataMessage()">{{ emptyDataMessage() }}</ng-container>
        </div>
      } @else {
        <qor-no-results [title]="'shared/hints.empty_page.title' | transloco" />
      }
    }
    @if (isPaginated() && !(useSimplePaginator() && (totalItemsCount() ?? 0) <= itemsPerPageCount())) {
      <qor-table-pagination
        [isSimple]="useSimplePaginator()"
        [page]="activePageIndex()"
        [perPage]="itemsPerPageCount()"
        [sizes]="availableItemsPerPageCounts()"
        [total]="totalItemsCount()"
        (pageChange)="handleActivePageIndexChange($event)"
        (perPageChange)="handleItemsPerPageCountChange($event)"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    .table-title,
    .message {
      padding: var(--qor-space-3) var(--qor-space-4);
    }

    qor-no-results {
      margin: var(--qor-space-2) var(--qor-space-4);
    }

    .table-title {
      font-size: var(--qor-text-l);
      font-weight: 650;
    }

    .scroller {
      overflow-x: auto;
    }

    table {
      width: 100%;
      border-spacing: 0;
      transition: opacity 0.2s 0.15s;

      &[inert] {
        opacity: 0.5;
      }
    }

    ion-reorder-group {
      display: table-row-group;
    }

    tr {
      background: var(--ion-background-color);
    }

    tr ::ng-deep td {
      padding: var(--qor-space-2) var(--qor-space-3);
      border-bottom: 1px solid var(--theme-line);
      vertical-align: middle;

      &[data-column='main'] {
        font-weight: 600;
      }

      &[data-column='lead'] {
        width: 1px;
        padding-block: 0;
      }

      &[data-no-wrap='true'] {
        white-space: nowrap;
      }
    }

    /* Stays in sight while the table scrolls sideways. */
    tr td.menu {
      position: sticky;
      width: 1px;
      padding-block: 0;
      inset-inline-end: 0;
      background: inherit;
    }

    ion-reorder,
    .toggle {
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: var(--qor-touch-target);
      color: var(--theme-color-medium-text);
    }

    .toggle {
      border: 0;
      background: none;
      cursor: pointer;

      qor-icon {
        transition: rotate 0.15s;
      }

      &[aria-expanded='true'] qor-icon {
        rotate: 180deg;
      }
    }

    /* A card a row: the main value on top, the others below it one after another, each with its title. */
    @container (width < 640px) {
      .scroller {
        overflow: visible;
      }

      table,
      ion-reorder-group {
        display: block;
      }

      ion-reorder-group > tr:not(.expanded) {
        position: relative;
        display: flex;
        flex-wrap: wrap;
        align-content: center;
        align-items: baseline;
        gap: var(--qor-space-1) var(--qor-space-3);
        min-height: 60px;
        padding: var(--qor-space-3) var(--qor-space-4);
        padding-inline-start: calc(var(--qor-space-4) + var(--leads) * var(--qor-touch-target));
        border-bottom: 1px solid var(--theme-line);

        .has-actions & {
          padding-inline-end: calc(var(--qor-touch-target) + var(--qor-space-2));
        }
      }

      tr:not(.expanded) ::ng-deep td {
        padding: 0;
        border: 0;
        font-size: var(--qor-text-s);
        overflow-wrap: anywhere;
        white-space: normal;
      }

      tr ::ng-deep td[data-column='value'] {
        display: flex;
        align-items: baseline;
        flex-wrap: wrap;
        gap: var(--qor-space-1);
        max-width: 100%;
      }

      tr ::ng-deep td[data-column='value']:empty {
        display: none;
      }

      tr ::ng-deep td[data-column='main'] {
        order: -1;
        flex: 1 0 100%;
        font-size: var(--qor-text-l);
        line-height: 1.3;
      }

      tr ::ng-deep td[data-column='value']:not([data-label=''])::before {
        color: var(--theme-color-medium-text);
        content: attr(data-label);
      }

      tr ::ng-deep td[data-column='lead'] {
        position: absolute;
        display: grid;
        place-content: center;
        width: var(--qor-touch-target);
        height: var(--qor-touch-target);
        inset-block-start: var(--qor-space-2);
        inset-inline-start: var(--qor-space-2);

        &:nth-child(2) {
          inset-inline-start: calc(var(--qor-space-2) + var(--qor-touch-target));
        }

        &:nth-child(3) {
          inset-inline-start: calc(var(--qor-space-2) + 2 * var(--qor-touch-target));
        }
      }

      tr td.menu {
        position: absolute;
        width: auto;
        inset-block-start: var(--qor-space-2);
        inset-inline-end: var(--qor-space-1);
      }

      .expanded {
        display: block;
        border-bottom: 1px solid var(--theme-line);
        background: var(--theme-soft);

        > td {
          display: block;
          padding: var(--qor-space-3) var(--qor-space-4);
        }
      }
    }
  `,
})
export class TableComponent<R> {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly translations = inject(TranslocoService);
  /**
   * The configuration is optional; without a provider no columns are put before the others.
   */
  private readonly globalPrependCells = inject(TABLE_CONFIGURATION, { optional: true })?.globalPrependCells ?? [];

  /** The rows of the current page. */
  readonly data = input<readonly R[] | null>();
  /**
   * Makes the table inert and fades it, while rows that are already there stay in sight. The
   * skeletons appear just when there are no rows yet.
   */
  readonly isLoading = input(false);
  /**
   * A cell with neither `cellDirective` nor `displayProperty` gets a column here, but its `td` has
   * to come from the body template.
   */
  readonly headCells = input<readonly TableHeadCell[] | null>();
  /** Columns before those of the page. */
  readonly extraPrependedCells = input<readonly TableHeadCell[] | null>();
  /**
   * Offered for each row, both in its context menu and behind its button.
   */
  readonly actions = input<readonly TableRowAction<R>[] | null>();
  readonly tableTitle = input<string | TemplateRef<unknown> | null>();
  /**
   * Takes the place of the general hint when there are no rows and nothing is loading.
   */
  readonly emptyDataMessage = input<string | TemplateRef<unknown> | null>();
  /**
   * Giving a function adds the toggle column to all rows, even if it says yes to none of them; the
   * button itself appears just in the rows it accepts.
   */
  readonly rowIsExpandable = input<((row: R) => boolean) | null>();
  /**
   * Null or undefined for a row sets no inline colour, so the stylesheet decides.
   */
  readonly rowBackgroundColor = input<((row: R) => string | null | undefined) | null>();
  /**
   * Rows without an `id` would all share the key undefined, so such data needs a function of its
   * own here.
   */
  readonly trackByFn = input<(index: number, row: R) => unknown>((_, row) => idOf(row));

  readonly isPaginated = input(false);
  /** Leaves out the page sizes, and everything when there is only one page. */
  readonly useSimplePaginator = input(false);
  /**
   * Null while unknown; the calculations here then count it as 0.
   */
  readonly totalItemsCount = input<number | null>(null);
  readonly availableItemsPerPageCounts = input<readonly number[]>([25, 50, 100]);
  readonly itemsPerPageCount = model(25);
  /** Counted from 1. */
  readonly activePageIndex = model(1);

  readonly isSortingEnabled = input(false);
  readonly allowOnlySingleColumnSort = input(false);
  readonly sortOrders = input<SortOrders>({});
  /** The page answers a change with new `sortOrders`; until then the table shows the old ones. */
  readonly useManualSortOrders = input(false);
  /**
   * One click can emit more than once: with a single sorted column, first the new order and then
   * null for the column that loses its own.
   */
  readonly sortChange = output<SortChange>();

  /** Lets rows be dragged to another place, except on phones. */
  readonly isRowsOrderingEnabled = input(false);
  /**
   * Emits all rows shown, not just the moved one. The order counts within `data`, so it starts at
   * 1 on whichever page is open.
   */
  readonly rowsOrderChange = output<RowOrder[]>();

  /**
   * Its `td`s are drawn after the prepended cells and before the head cells that have a
   * `cellDirective`. In `headCells`, those with a template of their own therefore belong behind
   * the ones drawn by the body.
   */
  protected readonly bodyTemplate = contentChild<TableBodyDirective<R>>(TableBodyDirective);
  protected readonly expandedRowTemplate = contentChild<TableExpandedRowDirective<R>>(TableExpandedRowDirective);

  /**
   * Undefined until the service first answers, so there are three states to tell apart.
   */
  protected readonly isMobile = toSignal(inject(ViewportService).isMobile$);
  /**
   * Compares with false instead of negating: while the screen is still unknown, no handles are
   * drawn.
   */
  protected readonly isOrderable = computed(() => this.isRowsOrderingEnabled() && this.isMobile() === false);

  /**
   * Follows `data`, yet can be set by `moveRow`. A moved order lasts until the input gets a new
   * value; null counts as no rows.
   */
  protected readonly rows = linkedSignal(() => this.data() ?? []);
  /**
   * Holds the row objects themselves. If new data brings new objects, even with the same ids,
   * those start folded.
   */
  protected readonly expandedRows = signal<ReadonlySet<R>>(new Set());
  /**
   * Null or undefined without a function, which leaves the toggle column out of the template.
   * Otherwise a set, even an empty one, so the question is put once for each row and not at each
   * drawing.
   */
  protected readonly expandableRows = computed(() => {
    const isExpandable = this.rowIsExpandable();
    return isExpandable && new Set(this.rows().filter(isExpandable));
  });
  /**
   * Without a function the map is empty, and looking up a row gives undefined, thus no inline
   * colour.
   */
  protected readonly rowsBackgroundColors = computed(() => {
    const colorOf = this.rowBackgroundColor();
    return new Map(colorOf ? this.rows().map((row) => [row, colorOf(row)]) : []);
  });

  /**
   * The order here is the order of the columns: those of all tables, then the extra ones, then the
   * page's own. `shownOf` finds cells again by identity, so they must stay the same objects on the
   * way through.
   */
  protected readonly usedHeadCells = onlyAvailable(
    computed(() => [...this.globalPrependCells, ...(this.extraPrependedCells() ?? []), ...(this.headCells() ?? [])]),
    (cell) => cell.isVisible$,
  );
  /**
   * Decided for the table as a whole, not for each row. When none is left, the menu column goes
   * away too.
   */
  protected readonly availableActions = onlyAvailable(
    computed(() => this.actions() ?? []),
    (action) => action.isAvailable$,
  );
  /**
   * These get their `td` from the table itself, filled with the property that the cell names.
   */
  protected readonly globalCells = computed(() => this.shownOf(this.globalPrependCells));
  /**
   * Drawn through the cell's template without a `td` around it, so that template has to bring its
   * own. Without a `cellDirective` the outlet gets null and draws nothing.
   */
  protected readonly extraCells = computed(() => this.shownOf(this.extraPrependedCells()));
  protected readonly dynamicCells = computed(() => this.shownOf(this.headCells()));

  /**
   * Follows the template cell by cell: the handle, the toggle, then the configured columns.
   * Whoever moves a cell in the row must move its entry here, or titles and values no longer
   * belong together. The menu cell at the end isn't listed; the head learns of it through
   * `hasActions`.
   */
  protected readonly columns = computed(() => [
    ...(this.isOrderable() ? [OWN_COLUMN] : []),
    ...(this.rowIsExpandable() ? [OWN_COLUMN] : []),
    ...toTableColumns(this.usedHeadCells(), (key) => this.translations.translate(key)),
  ]);
  /**
   * Goes to the stylesheet as `--leads`. On a narrow card the lead cells are placed absolutely, so
   * the text has to make room: two of them indent it by two touch targets.
   */
  protected readonly leadsCount = computed(() => this.columns().filter(({ role }) => role === 'lead').length);

  /**
   * Starts from the input and takes up the user's clicks; a new value of `sortOrders` replaces
   * what was clicked.
   */
  protected readonly shownSortOrders = linkedSignal(() => this.sortOrders());

  /**
   * Reads a single key of the row and doesn't follow paths: a name such as `a.b` looks for a key
   * spelled just so.
   */
  protected propertyOf(row: R, name = ''): unknown {
    return (row as Readonly<Record<string, unknown>>)[name];
  }

  protected handleItemsPerPageCountChange(size: number): void {
    // Setting a model tells the parent at once, so it hears of the new size before it hears of a
    // corrected page.
    this.itemsPerPageCount.set(size);
    // At least 1, as pages count from 1 even if the total is 0 or unknown. With 60 rows, a size of
    // 50 gives 2 pages.
    const lastPage = Math.max(1, Math.ceil((this.totalItemsCount() ?? 0) / size));
    // Only lowers the page: page 3 becomes 2 in that example, while page 1 stays. With an unknown
    // total each page above 1 falls back to 1.
    if (this.activePageIndex() > lastPage) this.activePageIndex.set(lastPage);
    this.host.scrollIntoView({ block: 'start' });
  }

  protected handleActivePageIndexChange(page: number): void {
    this.activePageIndex.set(page);
    // The pagination sits below the rows, so without this the reader would start the new page at
    // its end.
    this.host.scrollIntoView({ block: 'start' });
  }

  protected handleSort(cell: TableHeadCell): void {
    // Read once, before the loop changes the signal, so all changes of one click are worked out
    // from the state that the user saw.
    const orders = this.shownSortOrders();
    for (const change of sortChangesOf(cell, this.usedHeadCells(), orders, this.allowOnlySingleColumnSort())) {
      this.sortChange.emit(change);
      // The page decides here: the change is told, but the shown order waits for new `sortOrders`.
      if (this.useManualSortOrders()) continue;
      // The field may be a list, such as `last_name` with `first_name`, so its text form serves as
      // the key. A column that is no longer sorted keeps an entry with null. The copy matters, as
      // a signal notices a new object but not a changed one.
      this.shownSortOrders.update((shown) => ({ ...shown, [sortKeyText(change.field)]: change.direction }));
    }
  }

  /** The toolkit puts the row back; the template then draws it where it belongs. */
  protected handleReorder({ detail: { from, to, complete } }: ReorderEndCustomEvent): void {
    complete(false);
    this.moveRow(from, to);
  }

  /**
   * Used by dragging and by the arrow keys alike; both positions are indexes into `rows`.
   */
  protected moveRow(from: number, to: number): void {
    // A copy, because the array may be the very one that the page passed in as `data`.
    const rows = [...this.rows()];
    // The keys can ask for a place outside the list: -1 above the first row, or the length below
    // the last. There is no row there, so nothing moves and nothing is emitted.
    if (!rows[to]) return;
    // The inner `splice` runs first, so `to` is the place in the finished list. Moving index 0 to
    // 2 in Ann, Ben, Cid leaves Ben, Cid and then puts Ann at the end.
    rows.splice(to, 0, ...rows.splice(from, 1));
    this.rows.set(rows);
    // Comes after the signal is set, so a listener that answers with new `data` has the last word.
    this.rowsOrderChange.emit(rows.map((row, index) => ({ id: idOf(row), order: index + 1 })));
  }

  protected toggleRow(row: R): void {
    this.expandedRows.update((rows) => {
      // A new set each time, since the signal would take the same one for unchanged.
      const others = new Set(rows);
      // `delete` says whether the row was in the set: if so it is now folded, if not it gets
      // added.
      if (!others.delete(row)) others.add(row);
      return others;
    });
  }

  /** Those that have a template of their own, or a property to show. */
  private shownOf(cells: readonly TableHeadCell[] | null | undefined): TableHeadCell[] {
    // Already without the hidden cells, and read as a signal, so the computed lists follow when a
    // column's visibility changes.
    const shown = this.usedHeadCells();
    // Keeps the order of the given list. A cell with neither template nor property is left out
    // here although its column remains, because the body template draws it.
    return (cells ?? []).filter((cell) => (cell.cellDirective ?? cell.displayProperty) && shown.includes(cell));
  }
}
