import { DOCUMENT, Injectable, type OnDestroy, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IS_INTERNAL_SYSTEM_NAVIGATION } from '@core/pages/is-internal-system-navigation';
import { UnsavedFormsService } from '@core/platform/unsaved-forms.service';
import { blurFocusedElement, focusedField } from '@forms/form-base/blur-focused-element';
import type { SafelyDeactivatedForm } from './safely-deactivated-form';

/** Knows the forms that must not disappear without a question once somebody has touched them. */
@Injectable()
export class SafelyDeactivatedFormsService extends UnsavedFormsService implements OnDestroy {
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);
  private readonly forms = new Set<SafelyDeactivatedForm>();
  /** Forms with words on pages that somebody has left, by the address of the page. */
  private readonly left = new Map<SafelyDeactivatedForm, string>();

  registerForm(form: SafelyDeactivatedForm): void {
    this.forms.add(form);
  }

  unregisterForm(form: SafelyDeactivatedForm): void {
    this.forms.delete(form);
    this.left.delete(form);
  }

  canDeactivate(formId?: string): boolean {
    if (this.shouldIgnoreSafelyDeactivation()) return true;
    // Some fields hand their text over, and count as touched, only when they are left.
    blurFocusedElement(this.document);
    return !this.touchedForms().some((form) => !formId || form.getId?.() === formId);
  }

  hasInput(): boolean {
    // What is being typed may reach its form only when the field is left.
    if (this.forms.size && focusedField(this.document)) return true;
    return this.formsHere().some(({ form }) => !!form && (form.touched || form.dirty));
  }

  touchedForms(): readonly SafelyDeactivatedForm[] {
    return this.formsHere().filter(({ form }) => form?.touched);
  }

  /** Dialogs come along. */
  leavePage(): void {
    for (const form of this.touchedForms()) if (!form.getId?.()) this.left.set(form, this.page);
  }

  getFormComponent(formId?: string): SafelyDeactivatedForm | null {
    return (formId && [...this.forms].find((form) => form.getId?.() === formId)) || null;
  }

  /** The app's own redirects pass; a step back or forward and a change of tab never do. */
  shouldIgnoreSafelyDeactivation(): boolean {
    const navigation = this.router.currentNavigation();
    if (!navigation || navigation.trigger !== 'imperative') return false;
    const { replaceUrl, state } = navigation.extras;
    return !!replaceUrl || state?.[IS_INTERNAL_SYSTEM_NAVIGATION] === true;
  }

  ngOnDestroy(): void {
    this.forms.clear();
  }

  private get page(): string {
    return this.router.url.replace(/[?#].*/, '');
  }

  private formsHere(): readonly SafelyDeactivatedForm[] {
    return [...this.forms].filter((form) => !this.left.has(form) || this.left.get(form) === this.page);
  }
}
