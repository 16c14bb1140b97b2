import { Injectable, Injector, type OnDestroy, type Type, inject } from '@angular/core';
import { type Observable, of } from 'rxjs';
import { createGoogleRecaptchaV3 } from './google-recaptcha-v3';
import type {
  CaptchaDestroyOptions,
  CaptchaProvider,
  DynamicFormCaptchaOptions,
  InitializedCaptcha,
} from './initialized-captcha';

/** By the names that the gateway has for them. */
const dynamicFormCaptchaProviders = new Map<string, CaptchaProvider>([
  ['google_recaptcha_v3', createGoogleRecaptchaV3],
]);

/** The bot protection of one form; it lives and dies with it. */
@Injectable()
export class DynamicFormCaptchaService implements OnDestroy {
  private readonly injector = inject(Injector);
  private initializedCaptcha?: InitializedCaptcha;
  private onDestroyOptions?: CaptchaDestroyOptions;

  /** What has to be seen beside the form, if anything. */
  init({ type, onDestroy }: DynamicFormCaptchaOptions): Type<unknown> | undefined {
    this.onDestroyOptions = onDestroy;
    this.initializedCaptcha = type ? dynamicFormCaptchaProviders.get(type)?.(this.injector) : undefined;
    return this.initializedCaptcha?.formAddonComponent;
  }

  /** One token, or undefined for forms without protection. */
  execute(action: string): Observable<string | undefined> {
    return this.initializedCaptcha?.execute(action) ?? of(undefined);
  }

  ngOnDestroy(): void {
    this.initializedCaptcha?.onDestroy(this.onDestroyOptions);
  }
}
