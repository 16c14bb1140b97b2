/*
 * Draws one button whose dropdown lists what can be done with a row. The row and its actions are
 * joined into one stream, from which two signals follow: whether the button is enabled, and which
 * items it opens.
 */
import { Component, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { combineLatest, switchMap } from 'rxjs';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import { IconComponent } from '@kit/icon/icon.component';
import { OfRowPipe } from './of-row.pipe';
import { isAnyTableRowActionVisible$, rowActionsToDropdownItems$ } from './row-actions';
import type { TableRowAction } from './table-row-action';

/** The button that opens a row's actions. */
@Component({
  selector: 'qor-table-row-menu',
  imports: [ClickDropdownDirective, IconComponent, OfRowPipe, TranslocoPipe],
  template: `
    <button
      type="button"
      [attr.aria-label]="'shared.data_grid/labels.row_actions.val' | transloco | ofRow: row()"
      [disabled]="!hasActions()"
      [qorClickDropdown]="items()"
    >
      <qor-icon icon="navigation-menu-horizontal-1-alternate" width="20px" />
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      border-radius: 50%;
      background: none;
      color: var(--theme-color-medium-text);
      cursor: pointer;

      &:active {
        background: var(--theme-soft);
      }

      &:disabled {
        opacity: 0.35;
        cursor: default;
      }
    }
  `,
})
export class TableRowMenuComponent<R> {
  readonly row = input.required<R>();
  readonly actions = input.required<readonly TableRowAction<R>[]>();

  private readonly translations = inject(TranslocoService);
  /**
   * Emits once both inputs have a value, then on a change of either. The two signals below
   * subscribe to it separately.
   */
  private readonly inputs$ = combineLatest([toObservable(this.row), toObservable(this.actions)]);

  /**
   * Undefined until the first answer, which the template reads as no, so the button starts
   * disabled.
   */
  protected readonly hasActions = toSignal(
    this.inputs$.pipe(switchMap(([row, actions]) => isAnyTableRowActionVisible$(actions, row))),
  );
  /**
   * Follows the streams behind the actions, so the items can change while row and actions stay the
   * same. `switchMap` leaves the former row's streams when a new row comes in.
   */
  protected readonly items = toSignal(
    this.inputs$.pipe(
      switchMap(([row, actions]) =>
        rowActionsToDropdownItems$(row, actions, (key) => this.translations.translate<string>(key)),
      ),
    ),
  );
}
