import type { Injector } from '@angular/core';
import { Router } from '@angular/router';
import { type AlertButton, type AlertInput, type AlertOptions } from '@ionic/angular';
import { TranslocoService } from '@jsverse/transloco';
import {
  BehaviorSubject,
  type Observable,
  ReplaySubject,
  combineLatest,
  defer,
  exhaustMap,
  filter,
  finalize,
  from,
  fromEvent,
  switchMap,
  takeUntil,
} from 'rxjs';
import { ReportableError } from '@core/errors/reportable-error';
import { classNames } from '@core/lib/class-names';
import type { DropdownInitializer } from './dropdown-initializers.token';
import {
  type DropdownItem,
  isActionDropdownItem,
  isHelpTextDropdownItem,
  isRouterLinkDropdownItem,
} from './dropdown-item';
import { filterAvailableDropdownItems } from './filter-available-dropdown-items';
import { moveFocusWithArrows } from './move-focus-with-arrows';
import { whenDropdownItemsReady } from './when-dropdown-items-ready';

/** On a phone every dropdown is an alert that opens with a tap on its element. */
export const IonAlertDropdownInitializer: DropdownInitializer = (injector, hostElement) => {
  const items$ = new ReplaySubject<readonly DropdownItem[]>(1);
  const title$ = new BehaviorSubject<string | null | undefined>(null);
  let isDisabled = false;

  return {
    setItems: (items) => items$.next(items),
    setTitle: (title) => title$.next(title),
    setPosition: () => undefined,
    setIsDisabled: (value) => (isDisabled = value),
    dropdown$: fromEvent(hostElement, 'click').pipe(
      filter(() => !isDisabled),
      whenDropdownItemsReady(items$),
      exhaustMap(() =>
        showAlert(
          injector,
          hostElement,
          combineLatest({ items: items$.pipe(switchMap(filterAvailableDropdownItems)), title: title$ }),
        ),
      ),
      finalize(() => {
        items$.complete();
        title$.complete();
      }),
    ),
  };
};

interface Content {
  items: readonly DropdownItem[];
  title?: string | null;
}

/** Keeps the alert up to date until it is closed, and closes it when its element goes. */
function showAlert(injector: Injector, hostElement: HTMLElement, content$: Observable<Content>): Observable<void> {
  const name = hostElement.ariaLabel ?? hostElement.textContent.trim();
  const options: AlertOptions = { translucent: false, backdropDismiss: true, htmlAttributes: { 'aria-label': name } };
  return defer(async () => {
    const { AlertController } = await import('@ionic/angular/alert-controller');
    return injector.get(AlertController).create(options);
  }).pipe(
    switchMap((alert) => {
      // Until it has disappeared it goes on taking taps: a second one, or one for an element that has gone.
      let isClosed = false;
      const close = (choose?: () => void): void => {
        if (isClosed) return;
        isClosed = true;
        choose?.();
        void alert.dismiss();
      };
      alert.addEventListener('keydown', moveFocusWithArrows);
      return content$.pipe(
        switchMap(({ items, title }) => {
          alert.header = title ?? undefined;
          alert.cssClass = ['dropdown-alert', title ? 'alert-with-header' : 'alert-hidden-header'];
          alert.inputs = items.map((item) => toAlertInput(item, injector, close));
          alert.buttons = [leaveButton(items, injector)];
          return alert.present();
        }),
        // Not later: a choice may change the entries, and the closing alert would open again.
        takeUntil(from(alert.onWillDismiss())),
        finalize(() => close()),
      );
    }),
  );
}

/** Where "Cancel" is one of the choices, another word leaves the menu. */
function leaveButton(items: readonly DropdownItem[], injector: Injector): AlertButton {
  const translations = injector.get(TranslocoService);
  const cancel = translations.translate<string>('shared/actions.abort.val');
  const isTaken = items.some(({ title }) => title === cancel);
  const label = isTaken ? translations.translate<string>('shared/actions.close.val') : cancel;
  return { text: label.toLowerCase(), role: 'cancel', cssClass: 'remove-bottom-border' };
}

function toAlertInput(item: DropdownItem, injector: Injector, close: (choose?: () => void) => void): AlertInput {
  const { title, isSelected, isDanger } = item;
  const isHelpText = isHelpTextDropdownItem(item);
  const choose = isHelpText ? undefined : choiceOf(item, injector);
  return {
    type: 'radio',
    label: title,
    checked: !!isSelected,
    disabled: isHelpText,
    cssClass: classNames({ 'ion-color-danger': isDanger, bold: isSelected }),
    handler: () => close(choose),
  };
}

function choiceOf(item: DropdownItem, injector: Injector): () => void {
  if (isActionDropdownItem(item)) return item.action;
  if (isRouterLinkDropdownItem(item)) {
    const { routerLink, queryParams, routerLinkFragment: fragment } = item;
    return () => void injector.get(Router).navigate([routerLink()], { queryParams, fragment });
  }
  throw new ReportableError('Failed to map dropdownItem to alertInput', { dropdownItem: item });
}
