import {
  ChangeDetectorRef,
  Component,
  DOCUMENT,
  DestroyRef,
  type DoCheck,
  ElementRef,
  EventEmitter,
  Injector,
  type OnDestroy,
  Output,
  afterNextRender,
  inject,
  viewChild,
} from '@angular/core';
import {
  type AbstractControl,
  FormBuilder,
  type FormGroup,
  FormGroupDirective,
  PristineChangeEvent,
} from '@angular/forms';
import { Subject, takeUntil } from 'rxjs';
import type { ValidationErrorItem } from '@core/errors/api-validation-error';
import { MODAL_FORM_PROPERTIES } from '@forms/modal-form/modal-form-properties.token';
import type { SafelyDeactivatedForm } from '@forms/safe-deactivation/safely-deactivated-form';
import { SafelyDeactivatedFormsService } from '@forms/safe-deactivation/safely-deactivated-forms.service';
import { GlobalErrorsVisibility } from '@forms/validation/global-errors-visibility';
import { type ApiFieldsMap, mapApiFieldPath } from '@forms/validation/map-api-field-path';
import { markFormAsValidated } from '@forms/validation/mark-form-as-validated';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';
import { blurFocusedElement } from './blur-focused-element';
import { focusFirstWrongField } from './focus-first-wrong-field';

export interface ParseApiValidationErrorsOptions {
  invalidFields?: readonly ValidationErrorItem[];
  globalErrorsVisibility?: GlobalErrorsVisibility;
  markInvalidControlsDirty?: boolean;
  /** What to list for the whole form in place of a record. */
  globalErrorModificationFun?: (item: ValidationErrorItem) => readonly ValidationErrorItem[];
}

/**
 * Base of every form. A form validates itself, then hands its value to whoever shows it: a page or a dialog, which
 * saves it and brings back what the gateway refuses.
 *
 *     submitForm(): void {
 *       this.validateForm();
 *       if (this.form.valid) this.emitValue(new NewMember(this.form.value));
 *     }
 */
@Component({ selector: 'qor-base-form', template: '' })
export abstract class BaseFormComponent<Value = unknown> implements DoCheck, OnDestroy, SafelyDeactivatedForm {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly formDirective = viewChild(FormGroupDirective);
  private watchedForm?: FormGroup;
  private initialValue: unknown;

  protected readonly formBuilder = inject(FormBuilder);
  protected readonly changeDetector = inject(ChangeDetectorRef);
  protected readonly domDocument = inject(DOCUMENT);
  protected readonly safelyDeactivatedFormsService = inject(SafelyDeactivatedFormsService, { optional: true });
  protected readonly modalFormProperties = inject(MODAL_FORM_PROPERTIES, { optional: true });
  protected readonly isBrowser = injectIsBrowser();
  protected readonly destroy$ = new Subject<void>();

  /** A form that waits for its defaults may create it later. */
  abstract readonly form?: FormGroup;
  /** Where fields of the gateway stand in the form, if their names differ. */
  readonly validatorFieldsMap?: ApiFieldsMap;

  @Output() readonly formSubmit = new EventEmitter<Value>();

  /** Back to what stood there before the user came. */
  readonly resetForm = (): void => this.form?.reset(this.form.dirty ? this.initialValue : this.form.getRawValue());

  constructor() {
    this.registerAsSafelyDeactivatedForm();
  }

  /** A form turns dirty a moment before it takes over what the user has entered. */
  ngDoCheck(): void {
    const { form } = this;
    if (form === this.watchedForm) return;
    this.watchedForm = form;
    form?.events.pipe(takeUntil(this.destroy$)).subscribe((event) => {
      if (event instanceof PristineChangeEvent && !event.pristine) this.initialValue = form.getRawValue();
    });
  }

  ngOnDestroy(): void {
    this.unregisterAsSafelyDeactivatedForm();
    this.destroy$.next();
    this.destroy$.complete();
  }

  getId(): string | null {
    return this.modalFormProperties?.modalFormId ?? null;
  }

  /** Takes over what is still being typed, shows everything that is wrong, and leads to the first of it. */
  validateForm(control: AbstractControl | undefined = this.form): void {
    blurFocusedElement(this.domDocument);
    if (!control) return;
    markFormAsValidated(control);
    if (control.invalid) this.focusFirstWrongField();
  }

  /** The form stays protected: only who has the answer knows that nothing can be lost any more. */
  emitValue(value: Value): void {
    this.formSubmit.emit(value);
  }

  /** Shows what the gateway says: at the fields, and for the whole form what has no field or should stand there too. */
  parseApiValidationErrors({
    invalidFields = [],
    globalErrorsVisibility = GlobalErrorsVisibility.all,
    markInvalidControlsDirty = true,
    globalErrorModificationFun = (item) => [item],
  }: ParseApiValidationErrorsOptions): void {
    if (this.destroyRef.destroyed) return;
    const globalErrors: ValidationErrorItem[] = [];
    for (const item of invalidFields) {
      const control = this.form?.get(mapApiFieldPath(item.fieldPath, this.validatorFieldsMap));
      if (control) {
        if (markInvalidControlsDirty) control.markAsDirty();
        control.setErrors({ [ValidatorErrorKey.apiValidationError]: item.validationError });
      }
      // A disabled field can't show its message.
      const isShown = control?.enabled && globalErrorsVisibility === GlobalErrorsVisibility.onlyUnknown;
      if (isShown) continue;
      globalErrors.push(
        ...globalErrorModificationFun({ ...item, fieldLabel: item.fieldLabel ?? this.labelOfField(control) }),
      );
    }
    if (globalErrorsVisibility !== GlobalErrorsVisibility.none && globalErrors.length) {
      this.form?.setErrors({ [ValidatorErrorKey.apiValidationError]: globalErrors });
    }
    this.changeDetector.detectChanges();
    this.focusFirstWrongField();
  }

  /** Forms that never ask before they are left replace it with nothing. */
  registerAsSafelyDeactivatedForm(): void {
    if (this.destroyRef.destroyed) return;
    if (this.isBrowser || this.getId()) this.safelyDeactivatedFormsService?.registerForm(this);
  }

  unregisterAsSafelyDeactivatedForm(): void {
    this.safelyDeactivatedFormsService?.unregisterForm(this);
  }

  /** As the user reads it at the field. The gateway's own names mean nothing to anybody. */
  private labelOfField(control: AbstractControl | null | undefined): string | undefined {
    const field = control && this.formDirective()?.directives.find((directive) => directive.control === control);
    return (field?.valueAccessor as { label?: string | null } | null | undefined)?.label ?? undefined;
  }

  private focusFirstWrongField(): void {
    afterNextRender({ read: () => focusFirstWrongField(this.host) }, { injector: this.injector });
  }
}
