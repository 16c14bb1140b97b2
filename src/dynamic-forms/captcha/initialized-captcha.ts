import type { Injector, Type } from '@angular/core';
import type { Observable } from 'rxjs';

export interface CaptchaDestroyOptions {
  /** For forms that stand over something that must not go, such as a dialog. */
  dangerouslyPreventPageReload?: boolean;
}

export interface DynamicFormCaptchaOptions {
  /** As the gateway names it; a form without one isn't protected. */
  type?: string | null;
  onDestroy?: CaptchaDestroyOptions;
}

/** A bot protection at work. */
export interface InitializedCaptcha {
  /** One token, or undefined when none can be had: then the gateway decides. */
  execute: (action: string) => Observable<string | undefined>;
  /** Has to be seen beside the form. */
  formAddonComponent?: Type<unknown>;
  onDestroy: (options?: CaptchaDestroyOptions) => void;
}

export type CaptchaProvider = (injector: Injector) => InitializedCaptcha;
