import { NgTemplateOutlet } from '@angular/common';
import { Component, TemplateRef, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { type SortOrders, directionOf } from './sorting';
import type { TableColumn } from './table-column';
import type { TableHeadCell } from './table-head-cell';

/** The titles of the columns. In a narrow table only those stay that do something. */
@Component({
  selector: 'qor-table-head',
  imports: [IconComponent, NgTemplateOutlet, TooltipDirective, TranslocoPipe],
  template: `
    <tr role="row">
      @for (column of columns(); track $index) {
        @if (column.cell; as cell) {
          @let direction = isSortingEnabled() ? directionOf(cell, sortOrders()) : null;
          <th
            role="columnheader"
            scope="col"
            [attr.aria-sort]="direction ? direction + 'ing' : null"
            [class.fixed]="cell.isFixed && canFixCells()"
            [class.full-width]="cell.isFullWidth"
            [class.no-padding]="cell.noPadding"
            [class.no-wrap]="cell.isNoWrap"
            [style.min-width]="cell.minWidth"
            [style.text-align]="cell.align ?? 'left'"
          >
            @if (asTemplate(cell.title); as template) {
              <ng-container [ngTemplateOutlet]="template" />
            } @else if (isSortingEnabled() && cell.sortKey) {
              <button
                type="button"
                [class.sorted]="direction"
                [qorTooltip]="cell.hint ? (cell.hint | transloco) : null"
                (click)="sorted.emit(cell)"
              >
                {{ column.label }}
                <qor-icon icon="arrow-top" width="11px" [class.down]="direction === 'descend'" />
              </button>
            } @else {
              <span class="title" [qorTooltip]="cell.hint ? (cell.hint | transloco) : null">{{ column.label }}</span>
            }
          </th>
        } @else {
          <td role="cell"></td>
        }
      }
      @if (hasActions()) {
        <td role="cell" class="menu"></td>
      }
    </tr>
  `,
  styles: `
    :host {
      display: table-header-group;
    }

    th,
    td {
      padding: var(--qor-space-2) var(--qor-space-3);
      border-bottom: 1px solid var(--theme-line);
      background: var(--ion-background-color);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      font-weight: 600;
      vertical-align: middle;
    }

    .full-width {
      width: 40%;
    }

    .no-padding {
      padding-inline: 0;
    }

    .no-wrap {
      white-space: nowrap;
    }

    .fixed {
      position: sticky;
      z-index: 1;
      inset-inline-start: 0;
    }

    .menu {
      position: sticky;
      inset-inline-end: 0;
    }

    button {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      min-height: var(--qor-touch-target);
      margin-block: calc(var(--qor-space-2) * -1);
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: inherit;
      white-space: inherit;
      cursor: pointer;
    }

    qor-icon {
      flex: none;
      margin: 0;
      opacity: 0;
      transition: rotate 0.15s;

      &.down {
        rotate: 180deg;
      }
    }

    .sorted {
      color: var(--theme-color-secondary-text);

      qor-icon {
        opacity: 1;
      }
    }

    @media (hover: hover) {
      button:hover qor-icon {
        opacity: 0.5;
      }

      .sorted:hover qor-icon {
        opacity: 1;
      }
    }

    /* A row of buttons that sort. */
    @container (width < 640px) {
      :host {
        display: block;
      }

      tr {
        display: flex;
        align-items: center;
        gap: var(--qor-space-2);
        padding: var(--qor-space-2) var(--qor-space-4);
        overflow-x: auto;
        scrollbar-width: none;
      }

      tr:not(:has(button, ion-checkbox)),
      td,
      th:has(> .title) {
        display: none;
      }

      th {
        flex: none;
        width: auto !important;
        min-width: 0 !important;
        padding: 0;
        border: 0;
      }

      button {
        margin: 0;
        padding-inline: var(--qor-space-3);
        border-radius: var(--qor-radius-full);
        background: var(--theme-soft);
        white-space: nowrap;

        &:not(.sorted) qor-icon {
          opacity: 0.35;
        }
      }

      .sorted {
        background: var(--theme-color-secondary-translucent-base);
      }
    }
  `,
})
export class TableHeadComponent {
  readonly columns = input.required<readonly TableColumn[]>();
  readonly sortOrders = input.required<SortOrders>();
  readonly isSortingEnabled = input(false);
  readonly canFixCells = input(false);
  readonly hasActions = input(false);

  readonly sorted = output<TableHeadCell>();

  protected readonly directionOf = directionOf;

  protected asTemplate(title: TableHeadCell['title']): TemplateRef<unknown> | null {
    return title instanceof TemplateRef ? title : null;
  }
}
