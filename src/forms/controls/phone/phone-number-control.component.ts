import { AsyncPipe } from '@angular/common';
import { Component, ElementRef, type OnInit, afterNextRender, signal, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { InternationalizationApiModule } from '@core/i18n/api/internationalization-api.module';
import { DialCodeControlComponent } from '@forms/controls/dial-code/dial-code-control.component';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { IonFormControlWrapperComponent } from '@forms/controls/touch-field/ion-form-control-wrapper.component';
import { IconComponent } from '@kit/icon/icon.component';
import { IonInput } from '@kit/toolkit-fields/ion-input.component';
import { BaseVersatilePhoneNumberControl } from './base-versatile-phone-number-control.component';

@Component({
  selector: 'qor-touch-phone-number-control',
  imports: [
    AsyncPipe,
    DialCodeControlComponent,
    FieldAriaDirective,
    FormsModule,
    IconComponent,
    InternationalizationApiModule,
    IonFormControlWrapperComponent,
    IonInput,
    TranslocoPipe,
  ],
  template: `
    @let isDisabled = (isDisabled$ | async) === true;
    @let dialCode = dialCode$ | async;
    <qor-ion-form-control-wrapper [baseFormControl]="this">
      <div class="field">
        <button
          type="button"
          class="dial-code"
          aria-haspopup="dialog"
          [attr.aria-label]="
            ('shared.forms/labels.dial_code.val' | transloco) + ' ' + (dialCode ?? '') + (label ? ': ' + label : '')
          "
          [class.dimmed]="isDisabled"
          [disabled]="isDisabled || !!dialCodeRestriction"
          (click)="chooseDialCode()"
        >
          @if (countryFlag$ | async; as flag) {
            <img alt="" width="20" height="20" [src]="flag" />
          } @else {
            <span class="placeholder" [class.no-flag]="dialCode"></span>
          }
          <span>{{ dialCode }}</span>
          @if (!dialCodeRestriction) {
            <qor-icon icon="arrow-down-1" width="12px" />
          }
        </button>
        <ion-input
          type="tel"
          inputmode="tel"
          labelPlacement="floating"
          [autocomplete]="$any(autoComplete)"
          [disabled]="isDisabled"
          [enterkeyhint]="mobileKeyboardEnterKeyType"
          [label]="label ?? undefined"
          [placeholder]="placeholder ?? undefined"
          [qorFieldAria]="this"
          (change)="leave()"
          (input)="takeText()"
          (ionBlur)="leave()"
          #field
        />
      </div>
    </qor-ion-form-control-wrapper>
    @if (isChoosingDialCode()) {
      <div hidden>
        <qor-dial-code-control
          [label]="'shared.forms/labels.dial_code.val' | transloco"
          [disabled]="isDisabled"
          [ngModel]="{ dial_code: dialCode }"
          [ngModelOptions]="{ standalone: true }"
          (controlBlur)="handleBlur()"
          (ngModelChange)="handleDialCodeChange($event)"
        />
      </div>
    }
  `,
  styles: `
    /* In large type, the number takes a line of its own. */
    .field {
      display: flex;
      flex-wrap: wrap;
    }

    .dial-code {
      position: relative;
      display: flex;
      flex: none;
      align-items: center;
      gap: var(--qor-space-2);
      min-width: 70px;
      min-height: max(var(--qor-touch-target), 3rem);
      padding: 0 var(--qor-space-3) 0 var(--qor-space-4);
      border: 0;
      border-radius: var(--qor-radius-m);
      background: none;
      color: inherit;
      font: inherit;
      font-size: 1rem;
      white-space: nowrap;
      cursor: pointer;

      &:disabled {
        cursor: default;
      }

      &::after {
        position: absolute;
        inset: var(--qor-space-3) 0 var(--qor-space-3) auto;
        width: 1px;
        background: var(--theme-line);
        content: '';
      }
    }

    .dimmed > * {
      opacity: 0.38;
    }

    /* No text of the button, which is named by its code. */
    .placeholder {
      color: var(--theme-color-medium-text);

      &::before {
        content: '+XXX' / '';
      }
    }

    .no-flag {
      width: 20px;
      border-radius: 4px;
      background: color-mix(in srgb, var(--ion-text-color) 12%, transparent);
      font-size: 7px;
      line-height: 14px;
      text-align: center;
    }

    qor-icon {
      margin: 0;
    }

    ion-input {
      flex: 1 1 8.5rem;
      width: auto;
      min-width: 0;
    }
  `,
})
export class PhoneNumberControlComponent extends BaseVersatilePhoneNumberControl implements OnInit {
  private readonly field = viewChild.required<string, ElementRef<HTMLIonInputElement>>('field', { read: ElementRef });
  private readonly dialCodePicker = viewChild(DialCodeControlComponent);

  /** The picker asks the gateway for its choice, which hardly anybody changes. */
  protected readonly isChoosingDialCode = signal(false);

  override ngOnInit(): void {
    super.ngOnInit();
    // Not with a binding: one would miss a text that is put back before the next drawing.
    afterNextRender(
      () => {
        const field = this.field().nativeElement;
        this.phoneNumber$.pipe(takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe((phoneNumber) => {
          if (this.text !== (phoneNumber ?? '')) field.value = phoneNumber;
        });
      },
      { injector: this.injector },
    );
  }

  protected chooseDialCode(): void {
    this.isChoosingDialCode.set(true);
    afterNextRender(() => this.dialCodePicker()?.focus(), { injector: this.injector });
  }

  /** The field itself is asked: the phone may fill it in without the events of typing. */
  protected takeText(): void {
    const { text } = this;
    if (text === (this.phoneNumber$.value ?? '')) return;
    this.handleInputElementValueChange(text, this.nativeField?.selectionStart ?? undefined);
  }

  protected leave(): void {
    this.takeText();
    this.handleBlur();
  }

  protected override focusHandler(): void {
    void this.field().nativeElement.setFocus();
  }

  private get nativeField(): HTMLInputElement | null {
    return this.field().nativeElement.querySelector('input');
  }

  private get text(): string {
    return this.nativeField?.value ?? String(this.field().nativeElement.value ?? '');
  }
}
