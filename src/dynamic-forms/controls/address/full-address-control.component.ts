import { Component, Input, signal } from '@angular/core';
import {
  type AbstractControl,
  NG_VALUE_ACCESSOR,
  ReactiveFormsModule,
  type ValidationErrors,
  type ValidatorFn,
  Validators,
} from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { Subject, debounceTime, distinctUntilChanged, merge } from 'rxjs';
import type { Country } from '@core/i18n/records/country';
import { deepEqual } from '@core/lib/deep-equal';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { FullAddress } from '@core/records/full-address';
import type { RegisterAddress } from '@core/records/register-address';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { CountryControlComponent } from '@forms/controls/country/country-control.component';
import { isInitialValueIdentifier } from '@forms/controls/fulltext-select/initial-value-identifier';
import { observeRealValueChanges } from '@forms/controls/fulltext-select/observe-real-value-changes';
import { addOwnValidator } from '@forms/controls/own-validator/add-own-validator';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { setEnabled } from '@forms/form-base/set-enabled';
import { FormControlSubtextComponent } from '@forms/validation-display/form-control-subtext.component';
import { copyRegisterAddress, createAddressForm, readAddress, showAddress } from './address-form';
import { RegisterAddressControlComponent } from './register-address-control.component';

/** Milliseconds for which somebody who types may pause before the form gets the address. */
const TYPING_PAUSE = 100;

/** A postal address: found in the register of its country, where there is one, or written by hand. */
@Component({
  selector: 'qor-full-address-control',
  imports: [
    CheckboxControlShellComponent,
    CountryControlComponent,
    FormControlSubtextComponent,
    ReactiveFormsModule,
    RegisterAddressControlComponent,
    TextControlShellComponent,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <div role="group" [attr.aria-label]="label" [formGroup]="internalForm">
      @if (label) {
        <div class="label" aria-hidden="true" [attr.title]="toolTip">{{ label }}</div>
      }
      <qor-country-control
        formControlName="country"
        [allowClear]="true"
        [label]="'shared/labels.country.val' | transloco"
        [labelOnTop]="labelOnTop"
      />
      @if (countryId(); as countryId) {
        <div class="register" [hidden]="!hasRegister()">
          <qor-register-address-control
            formControlName="register_address"
            [class.hidden!]="isManual()"
            [countryId]="countryId"
            [label]="'modules.addresses/labels.register_search.val' | transloco"
            [labelOnTop]="labelOnTop"
            [placeholder]="'modules.addresses/labels.register_search.desc' | transloco"
          />
          <qor-checkbox-control
            formControlName="use_manual_address"
            [isAppendedToPrevElement]="true"
            [label]="'modules.addresses/labels.disable_register_address.val' | transloco"
          />
        </div>
      }
      <qor-textarea-control
        formControlName="street"
        [autoSize]="streetSize"
        [label]="'shared/labels.street.val' | transloco"
        [labelOnTop]="labelOnTop"
      />
      <qor-text-control
        autoComplete="address-level2"
        formControlName="city"
        [label]="'shared/labels.city.val' | transloco"
        [labelOnTop]="labelOnTop"
      />
      <qor-text-control
        autoComplete="postal-code"
        formControlName="postal_code"
        [label]="'shared/labels.zip_code.val' | transloco"
        [labelOnTop]="labelOnTop"
      />
    </div>
    <qor-form-control-subtext [baseFormControl]="this" />
  `,
  styles: `
    :host {
      display: block;
    }

    div {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-2);
    }

    .label {
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }

    [hidden] {
      display: none;
    }
  `,
  host: { '(focusout)': 'handleFocusOut($event)' },
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: FullAddressControlComponent, multi: true }],
})
export class FullAddressControlComponent extends BaseVersatileFormControl<FullAddress> {
  private readonly left$ = new Subject<void>();

  /** Adds the position of an address from the register. */
  @Input() propagateRegisterAddressCoordsChanges = false;

  protected readonly internalForm = createAddressForm();
  protected readonly streetSize = { minRows: 2, maxRows: 2 };
  protected readonly countryId = signal<string | null | undefined>(null);
  protected readonly hasRegister = signal(false);
  protected readonly isManual = signal(true);

  /** The one that the fields below belong to; undefined until its record is there. */
  private knownCountryId?: string | null;
  /** The entry whose text stands in the fields below; none while only its id is known. */
  private registerAddress?: RegisterAddress | null;

  override ngOnInit(): void {
    super.ngOnInit();
    const { country, register_address, use_manual_address, city, postal_code, street } = this.internalForm.controls;
    const untilDestroyed = <T>() => takeUntilDestroyed<T>({ destroyRef: this.destroyRef });

    for (const control of [country, register_address, city, postal_code, street]) control.addValidators(this.require);
    addOwnValidator(() => this.ngControl, this.validate, this.destroyRef);

    observeRealValueChanges(country)
      .pipe(untilDestroyed())
      .subscribe((value) => this.handleCountryChange(value));
    observeRealValueChanges(register_address)
      .pipe(untilDestroyed())
      .subscribe((value) => this.handleRegisterAddressChange(value));
    merge(use_manual_address.valueChanges.pipe(distinctUntilChanged()), this.isDisabled$)
      .pipe(untilDestroyed())
      .subscribe(() => this.applyEntry());
    merge(this.internalForm.valueChanges.pipe(debounceTime(TYPING_PAUSE)), this.left$)
      .pipe(untilDestroyed())
      .subscribe(() => this.reportAddress());
  }

  override writeValue(value: FullAddress | null | undefined): void {
    super.writeValue(value);
    const address = value ?? FullAddress.createEmpty();
    showAddress(this.internalForm, address);
    this.countryId.set(address.country_id);
    this.knownCountryId = this.registerAddress = undefined;
    if (!address.country_id) this.handleCountryChange(null);
  }

  /** The form may read the address as soon as the focus has gone. */
  protected handleFocusOut({ currentTarget, relatedTarget }: FocusEvent): void {
    const isInside = relatedTarget instanceof Node && (currentTarget as HTMLElement).contains(relatedTarget);
    if (!isInside) this.left$.next();
  }

  private handleCountryChange(country: Country | null): void {
    const id = country?.id ?? null;
    if (id === this.knownCountryId) return;
    this.knownCountryId = id;

    const { controls } = this.internalForm;
    const hasRegister = !!country?.has_address_register;
    const hasMoved = !!id && !!controls.country_id.value && id !== controls.country_id.value;
    controls.country_id.setValue(id);
    this.countryId.set(id);
    this.hasRegister.set(hasRegister);
    if (controls.register_address.value && (hasMoved || !hasRegister)) {
      controls.register_address.setValue(null);
      // They belong to the entry in the other country's register.
      if (hasMoved) this.internalForm.patchValue({ city: null, postal_code: null, street: null });
    }
    const { city, postal_code, street, register_address } = this.internalForm.getRawValue();
    controls.use_manual_address.setValue(!hasRegister || (!register_address && !!(city || postal_code || street)));
    this.applyEntry();
  }

  private handleRegisterAddressChange(address: RegisterAddress | null): void {
    const isTakenOut = !address && !!this.registerAddress && this.hasRegister();
    this.registerAddress = address;
    if (address || this.internalForm.controls.register_id.value) copyRegisterAddress(this.internalForm, address);
    if (isTakenOut) this.internalForm.patchValue({ city: null, postal_code: null, street: null });
  }

  /** Either the register or the fields below it can be changed. */
  private applyEntry(): void {
    const { country_id, country, register_id, register_address, use_manual_address, city, postal_code, street } =
      this.internalForm.controls;
    const isEnabled = !this.isDisabled$.value;
    const isManual = use_manual_address.value !== false;
    this.isManual.set(isManual);
    setEnabled(isEnabled, country_id, country);
    setEnabled(isEnabled && !isManual, register_id, register_address);
    setEnabled(isEnabled && isManual, city, postal_code, street);
    setEnabled(isEnabled && this.hasRegister(), use_manual_address);
  }

  /** Only what the user has changed: the gateway's own address stays as it was written. */
  private reportAddress(): void {
    if (this.internalForm.pristine || this.isDisabled$.value) return;
    const address = readAddress(this.internalForm, this.propagateRegisterAddressCoordsChanges);
    const known = this.value$.value;
    if (known && deepEqual({ ...address }, { ...known })) return;
    this.handleModelChange(address);
    this.handleBlur();
  }

  private readonly require: ValidatorFn = (control) =>
    this.ngControl?.control?.hasValidator(Validators.required) ? Validators.required(control) : null;

  /** Makes the fields show what they lack, but not before the user, or the form, has touched the address. */
  private readonly validate: ValidatorFn = (control): ValidationErrors | null => {
    if (!control.touched || control.pristine) return null;
    const fields: readonly AbstractControl[] = Object.values(this.internalForm.controls);
    for (const field of fields) {
      field.markAsTouched({ onlySelf: true });
      field.markAsDirty({ onlySelf: true });
      field.updateValueAndValidity({ onlySelf: true });
    }
    const isWrong = fields.some((field) => field.invalid && !isInitialValueIdentifier(field.value));
    return isWrong ? { 'full-address-control': true } : null;
  };
}
