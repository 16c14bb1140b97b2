/*
 * Shows the number of results, a chooser of pages between two arrows, and a chooser of the page
 * size. It keeps no state of its own: a click or a choice only emits the wanted page or size, and
 * the parent answers by binding new inputs. Two derived numbers decide what is drawn: the page
 * chooser needs more than one page, the size chooser a total above the smallest size.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';
import { TimesPipe } from '@kit/times/times.pipe';

/** Leads through the pages of a table. */
@Component({
  selector: 'qor-table-pagination',
  imports: [IconComponent, TimesPipe, TranslocoPipe],
  template: `
    <span role="status">{{
      total() === null ? '' : ('shared/labels.results_count_variable.val' | transloco: { count: total() })
    }}</span>
    @if (pageCount() > 1) {
      <nav [attr.aria-label]="'shared.data_grid/labels.page.val' | transloco">
        <button
          type="button"
          [attr.aria-label]="'shared.data_grid/actions.previous_page.val' | transloco"
          [disabled]="page() <= 1"
          (click)="pageChange.emit(page() - 1)"
        >
          <qor-icon icon="arrow-left" width="18px" />
        </button>
        <select
          [attr.aria-label]="'shared.data_grid/labels.page.val' | transloco"
          (change)="pageChange.emit(+pages.value)"
          #pages
        >
          @for (copy of pageCount() | times; track $index; let count = $count) {
            <option [selected]="$index + 1 === page()" [value]="$index + 1">
              {{ 'shared.data_grid/labels.page_of_pages.val' | transloco: { page: $index + 1, count } }}
            </option>
          }
        </select>
        <button
          type="button"
          [attr.aria-label]="'shared.data_grid/actions.next_page.val' | transloco"
          [disabled]="page() >= pageCount()"
          (click)="pageChange.emit(page() + 1)"
        >
          <qor-icon icon="arrow-right" width="18px" />
        </button>
      </nav>
    }
    @if (!isSimple() && (total() ?? 0) > smallestSize()) {
      <label>
        <span>{{ 'shared.data_grid/labels.items_per_page.val' | transloco }}</span>
        <select (change)="perPageChange.emit(+size.value)" #size>
          @for (count of sizes(); track count) {
            <option [selected]="count === perPage()" [value]="count">{{ count }}</option>
          }
        </select>
      </label>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--qor-space-2) var(--qor-space-4);
      padding: var(--qor-space-3) var(--qor-space-4);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      font-variant-numeric: tabular-nums;
    }

    nav,
    label {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
    }

    button,
    select {
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
      border: 0;
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      color: var(--ion-text-color);
      font: inherit;
      cursor: pointer;
    }

    button {
      padding: 0;

      &:disabled {
        opacity: 0.4;
        cursor: default;
      }
    }

    select {
      padding: 0 var(--qor-space-3);
      text-align: center;
      appearance: none;
    }
  `,
})
export class TablePaginationComponent {
  /** Counted from 1. */
  readonly page = input.required<number>();
  /**
   * Divides the total, so it must be above zero.
   */
  readonly perPage = input.required<number>();
  /** Null while nobody knows. */
  readonly total = input<number | null>(null);
  /**
   * The values offered as page size; with the empty default the size chooser stays away.
   */
  readonly sizes = input<readonly number[]>([]);
  /** Without a choice of sizes. */
  readonly isSimple = input(false);

  /**
   * The wanted page, counted from 1. The arrows are disabled at both ends, so they ask for nothing
   * below 1 or above `pageCount`.
   */
  readonly pageChange = output<number>();
  /**
   * Emits the size alone. Whether the current page still exists with that size is for the parent
   * to settle.
   */
  readonly perPageChange = output<number>();

  /**
   * Rounds up, so a last page that is partly filled counts too: 60 rows at 25 a page make 3 pages.
   * An unknown total counts as 0 and gives 0 pages, which hides the page chooser.
   */
  protected readonly pageCount = computed(() => Math.ceil((this.total() ?? 0) / this.perPage()));
  /**
   * Up to this many rows each size would show the same single page: with 25, 50 and 100, a total
   * of 25 hides the chooser and 26 shows it. `Math.min` of no numbers is Infinity, which no total
   * exceeds.
   */
  protected readonly smallestSize = computed(() => Math.min(...this.sizes()));
}
