import { Component, computed, effect, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { ExternalLinkValueComponent } from '@kit/external-link-value/external-link-value.component';
import { FormSkeletonComponent } from '@kit/form-skeleton/form-skeleton.component';
import { HintComponent } from '@kit/hint/hint.component';
import { RemoteAssetPipe } from '@kit/pipes/remote-asset.pipe';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { AuthService } from '@session/auth.service';
import { PaymentServicesApiModule } from '../../api/payment-services-api.module';
import { PaymentServicesApiService } from '../../api/payment-services-api.service';
import { SMALLEST_CARD_PAYMENT } from '../../records/payment-amounts';
import { PaymentInstrument } from '../../records/payment-service';
import { PaymentServiceRequest } from '../../records/payment-service-request';
import { acceptedMethodLogos } from './accepted-method-logos';

/** How much is to be paid by card, and through whom. */
@Component({
  selector: 'qor-payment-service-request-form',
  imports: [
    AlertComponent,
    CheckboxControlShellComponent,
    ExternalLinkValueComponent,
    FormSkeletonComponent,
    FormsUiModule,
    HintComponent,
    LoadedComponent,
    NumberControlShellComponent,
    PaymentServicesApiModule,
    RemoteAssetPipe,
    SelectControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="services">
      <qor-form-skeleton qorSkeleton [controlCount]="2" />
      @if (isReady() && services.value()) {
        <form [formGroup]="form" (ngSubmit)="submitForm()">
          <qor-hint [text]="'modules.payments/payment_services.actions.pay_payment.desc' | transloco" />
          @if (options().length > 1) {
            <qor-select-control
              formControlName="payment_service_id"
              [label]="'modules.payments/payment_services.labels.payment_service.val' | transloco"
              [labelOnTop]="true"
              [options]="options()"
            />
          }
          @if (chosenService()?.settings?.sandbox) {
            <qor-alert
              qorAtom="warning"
              [content]="'modules.payments/payment_services.hints.selected_service_is_sandbox.desc' | transloco"
              [heading]="'modules.payments/payment_services.hints.selected_service_is_sandbox.title' | transloco"
            />
          }
          <ng-container formGroupName="amount">
            <qor-number-control
              formControlName="value"
              [addOnAfter]="currencyId()"
              [label]="'shared/labels.amount.val' | transloco"
              [labelOnTop]="true"
              [maxDecimalPlaces]="2"
            />
          </ng-container>
          <qor-checkbox-control
            formControlName="terms_consent"
            [helpText]="termsUrl() ? terms : null"
            [label]="'modules.payments/payment_services.actions.pay_payment_terms_link.val' | transloco"
            [labelOnTop]="true"
          />
          <ng-template #terms>
            <qor-external-link-value
              [displayValue]="'modules.payments/payment_services.actions.pay_payment_terms_link.abbr' | transloco"
              [value]="termsUrl()"
            />
          </ng-template>
          <div class="methods">
            <qor-hint
              [text]="'modules.payments/payment_services.labels.pay_payment_accepted_methods.val' | transloco"
            />
            <div class="logos" [class.wide]="hasWallets()">
              @for (logo of logos(); track logo) {
                <img alt="" [src]="logo | remoteAsset" />
              }
            </div>
          </div>
          <qor-form-errors />
        </form>
      }
    </qor-loaded>
  `,
  styles: `
    .methods {
      display: grid;
      gap: var(--qor-space-3);
      padding-block-start: var(--qor-space-4);
      border-block-start: 1px solid var(--theme-line);
    }

    .logos {
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      gap: var(--qor-space-3);
      max-width: 22rem;

      &.wide {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
    }

    img {
      width: 100%;
      border-radius: var(--qor-radius-s);
    }
  `,
})
export class PaymentServiceRequestFormComponent extends BaseFormComponent<PaymentServiceRequest> {
  private readonly paymentServices = inject(PaymentServicesApiService);
  private readonly translations = inject(TranslocoService);

  readonly currencyId = input<string | null>();

  readonly form = this.formBuilder.group({
    payment_service_id: [null as number | null, Validators.required],
    payment_id: [null as number | null, Validators.required],
    amount: this.formBuilder.group({ value: [null as number | null, Validators.required] }),
    terms_consent: [false, Validators.requiredTrue],
  });
  override readonly validatorFieldsMap = { amount: 'amount.value' };

  /** The form shows once it knows the payment, and who takes the money: before, it could not be sent. */
  protected readonly isReady = signal(false);
  protected readonly services = keepLoaded({ load: (request) => this.paymentServices.getAll(request) });
  protected readonly options = computed(() => {
    const inactive = this.translations.translate('shared/labels.inactive.val').toLowerCase();
    return (this.services.value() ?? []).map(({ id, label, is_active }) => ({
      value: id,
      label: is_active === false ? `${label} - ${inactive}` : (label ?? ''),
    }));
  });

  private readonly chosenId = toSignal(this.form.controls.payment_service_id.valueChanges);
  protected readonly chosenService = computed(() => this.services.value()?.find(({ id }) => id === this.chosenId()));
  protected readonly logos = computed(() => acceptedMethodLogos(this.chosenService()?.instruments ?? []));
  protected readonly hasWallets = computed(() =>
    [PaymentInstrument.applePay, PaymentInstrument.googlePay].some((wallet) =>
      this.chosenService()?.instruments?.includes(wallet),
    ),
  );

  private readonly session = toSignal(inject(AuthService).currentSession$);
  protected readonly termsUrl = computed(() => this.session()?.club?.configuration?.gtc_url);

  constructor() {
    super();
    effect(() => {
      const [only, ...others] = this.options();
      if (only && !others.length) this.form.controls.payment_service_id.setValue(only.value);
    });
  }

  setDefaults({ payment_id, amount }: PaymentServiceRequest): void {
    const most = amount?.value ?? 0;
    const control = this.form.controls.amount.controls.value;
    control.setValidators([Validators.required, Validators.min(SMALLEST_CARD_PAYMENT), Validators.max(most)]);
    this.form.patchValue({ payment_id, amount: { value: most } });
    this.isReady.set(true);
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(new PaymentServiceRequest(this.form.getRawValue()));
  }
}
