/*
 * Ties a context dropdown to the element of a row and keeps its items in step with the row and its
 * actions. All wiring happens once in the constructor; later changes of the inputs arrive through
 * streams that end with the directive.
 */
import { Directive, ElementRef, Injector, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { combineLatest, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DROPDOWN_INITIALIZERS } from '@kit/dropdown/dropdown-initializers.token';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';
import { rowActionsToDropdownItems$ } from './row-actions';
import type { TableRowAction } from './table-row-action';

/** Offers a row's actions in place of its context menu. On a phone any tap would open it, so there the button does. */
@Directive({ selector: '[qorTableRowContextMenu]' })
export class TableRowContextMenuDirective<R> {
  readonly qorTableRowContextMenu = input.required<R>();
  readonly actions = input.required<readonly TableRowAction<R>[]>();

  constructor() {
    // Outside a browser no dropdown is made and nothing is subscribed.
    if (!injectIsBrowser()) return;
    const translations = inject(TranslocoService);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const dropdown = inject(DROPDOWN_INITIALIZERS).context(inject(Injector), host);
    dropdown.dropdown$.pipe(takeUntilDestroyed()).subscribe();
    // `switchMap` drops the items of the former row or actions as soon as either changes, so late
    // answers for them can't overwrite the new ones.
    combineLatest([toObservable(this.qorTableRowContextMenu), toObservable(this.actions)])
      .pipe(
        switchMap(([row, actions]) => rowActionsToDropdownItems$(row, actions, (key) => translations.translate(key))),
        takeUntilDestroyed(),
      )
      .subscribe((items) => dropdown.setItems(items));
  }
}
