import { InjectionToken, type Injector } from '@angular/core';
import type { Observable } from 'rxjs';
import type { DropdownItem } from './dropdown-item';

export type DropdownTrigger = 'click' | 'hover' | 'context';

/** A dropdown of one look, bound to the element that opens it. */
export interface InitializedDropdown {
  setItems(items: readonly DropdownItem[]): void;
  setTitle(title: string | null | undefined): void;
  /** The side on which the list opens. */
  setPosition(position: string | null | undefined): void;
  setIsDisabled(isDisabled: boolean): void;
  setIsFullWidth?(isFullWidth: boolean): void;
  setIsMouseClickSilent?(isSilent: boolean): void;
  /** The dropdown works while somebody listens. */
  dropdown$: Observable<unknown>;
}

export type DropdownInitializer = (injector: Injector, hostElement: HTMLElement) => InitializedDropdown;

export const DROPDOWN_INITIALIZERS = new InjectionToken<Readonly<Record<DropdownTrigger, DropdownInitializer>>>(
  'DROPDOWN_INITIALIZERS',
);
