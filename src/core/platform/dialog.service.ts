import { type Injector, InjectionToken, type Type } from '@angular/core';
import { type Observable, take, takeUntil } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';

/** The icon name that stands for the platform's own submit tick. */
export const ICON_SUBMIT_BUTTON = 'ICON_SUBMIT_BUTTON';

export interface DialogPrimaryButton<T = unknown> {
  /** An empty name hides the button. */
  icon: IconName | typeof ICON_SUBMIT_BUTTON | '';
  text$?: Observable<string>;
  /** Closes the dialog when absent. */
  action?: (componentInstance: T) => void;
  isLoading$?: Observable<boolean>;
}

export type DialogContentData<T = unknown> =
  | { component: Type<T>; module?: Type<unknown>; parentInjector?: Injector }
  | { standaloneComponent: Type<T>; parentInjector?: Injector };

export interface DialogOptions<T = unknown> {
  /** Already translated. */
  title$?: Observable<string | null>;
  componentData?: DialogContentData<T>;
  /** What it is about, where the body is but a frame for it. A second tap doesn't open the same again. */
  subject?: unknown;
  /** Inputs of the body, by name. */
  componentParams?: Readonly<Record<string, unknown>>;
  /** The page over which the dialog is presented as a card. */
  presentingElement?: HTMLElement;
  isClosable?: boolean;
  /** Asked before every close that is not forced. */
  isCloseAllowed$?: Observable<boolean>;
  primaryButton?: DialogPrimaryButton<T>;
  width?: string;
  useCustomLayout?: boolean;
}

export interface DialogCloseOptions {
  shouldSkipIsCloseAllowedCheck?: boolean;
}

export interface DialogRef<T = unknown> {
  /** Speaks once, when the dialog is gone. */
  afterClose$: Observable<unknown>;
  componentInstance: T;
  close(options?: DialogCloseOptions): void;
}

/** What the body of a dialog may do with it. */
export interface DialogContentHandle {
  contentElementRef: HTMLElement;
  close(): void;
  /** An empty title returns to that of the options. */
  setTitle(title: string | null): void;
}

export const MODAL_CONTENT_ELEMENT_REF = new InjectionToken<DialogContentHandle>('MODAL_CONTENT_ELEMENT_REF');

export interface DialogCloseRequest {
  closeFn: () => void;
  isCloseAllowed$?: Observable<boolean>;
  dialogClosed$: Observable<unknown>;
  closeOptions?: DialogCloseOptions;
}

export abstract class DialogService {
  /** Speaks once the dialog stands and its body exists; ends when the dialog is destroyed. */
  abstract openDialog<T>(options: DialogOptions<T>): Observable<DialogRef<T>>;

  triggerDialogClose({ closeFn, isCloseAllowed$, dialogClosed$, closeOptions }: DialogCloseRequest): void {
    if (!isCloseAllowed$ || closeOptions?.shouldSkipIsCloseAllowedCheck) return closeFn();
    isCloseAllowed$.pipe(take(1), takeUntil(dialogClosed$)).subscribe((isAllowed) => isAllowed && closeFn());
  }
}
