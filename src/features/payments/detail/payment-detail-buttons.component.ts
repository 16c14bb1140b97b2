import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { finalize, switchMap, take, tap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { ToastService } from '@core/platform/toast.service';
import { ActionMenuService } from '@kit/action-sheet/action-menu.service';
import { ButtonComponent } from '@kit/button/button.component';
import { ImageOverlayService } from '@kit/image-overlay/image-overlay.service';
import { oneAtATime } from '@kit/loading/one-at-a-time';
import { PermissionedButtonDirective } from '@kit/permissioned/permissioned-button.directive';
import { PermissionedDirective } from '@session/permissions/permissioned.directive';
import { GeneralPaymentsApiService } from '../api/general-payments-api.service';
import { PaymentsPaymentMethodService } from '../paying/payments-payment-method.service';
import { PaymentsModalService } from '../paying/payments-modal.service';
import { PendingPaymentServiceRequestsAlertComponent } from '../paying/card/pending-payment-service-requests-alert.component';
import type { Payment } from '../records/payment';
import { proofDownload } from '../transactions/proof-download';

const QR_CODE_SIZE = 300;

/** What can be done with a payment. The page's own content stands in the middle. */
@Component({
  selector: 'qor-payment-detail-buttons',
  imports: [
    ButtonComponent,
    PendingPaymentServiceRequestsAlertComponent,
    PermissionedButtonDirective,
    PermissionedDirective,
    TranslocoPipe,
  ],
  template: `
    @if (payment(); as payment) {
      @let isOpen = !payment.isPaid && !payment.isCancelled;
      @if (payment.payment_schedule) {
        <qor-button color="systemContrast" (click)="openSchedule(payment)">{{
          'modules.payments/labels.payment_schedule.val' | transloco
        }}</qor-button>
      }
      @if (isOpen) {
        <qor-button
          *qorPermissioned="{ object: payment, permission: 'pay' }; hideWhenInaccessible: true"
          qorPermissionedButton
          size="large"
          [isLoading]="isChoosing()"
          (click)="openPaymentMethods(payment)"
          >{{ 'modules.payments/actions.pay_now.val' | transloco }}</qor-button
        >
      }
      <!-- Nobody is led back to a card page for what is settled. -->
      @if (isOpen && payment.can_use_payment_service) {
        <qor-pending-payment-service-requests-alert [payment]="payment" />
      }
      <ng-content />
      @if (isOpen && payment.canHaveQrCode) {
        <qor-button color="systemContrast" (click)="openQrCode(payment)">{{
          'shared/actions.show_qr_code.val' | transloco
        }}</qor-button>
      }
      @if (payment.isPaid && payment.confirmation_export_allowed) {
        <qor-button color="systemContrast" (click)="downloadProof(payment)">{{
          'modules.payments/actions.general_export_proof.val' | transloco
        }}</qor-button>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
    }

    :host > :empty {
      display: none;
    }
  `,
})
export class PaymentDetailButtonsComponent {
  private readonly methods = inject(PaymentsPaymentMethodService);
  private readonly modals = inject(PaymentsModalService);
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly menus = inject(ActionMenuService);
  private readonly images = inject(ImageOverlayService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  /** The code and the proof wait for each other. */
  private readonly run = oneAtATime();

  readonly payment = input<Payment | null>();

  /** To find out whether an account can pay may take a moment. */
  protected readonly isChoosing = signal(false);
  protected readonly downloadProof = proofDownload(this.run);

  protected openPaymentMethods(payment: Payment): void {
    if (this.isChoosing()) return;
    this.isChoosing.set(true);
    this.methods
      .getAvailablePaymentMethods(payment, this.outlet?.nativeEl)
      .pipe(
        take(1),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
        finalize(() => this.isChoosing.set(false)),
        whileOnSamePage(this.router),
        switchMap((methods) =>
          this.menus.open(
            this.translations.translate('modules.payments/labels.payment_method.val'),
            methods.map(({ title, icon, action }) => ({ title, icon, run: action })),
          ),
        ),
      )
      .subscribe();
  }

  protected openSchedule(payment: Payment): void {
    this.modals.openPaymentScheduleDialog(payment, this.outlet?.nativeEl);
  }

  protected openQrCode({ id }: Payment): void {
    this.run(() =>
      this.payments.getPaymentQrCode(id, QR_CODE_SIZE).pipe(
        tap((image) => {
          const name = this.translations.translate('shared/labels.qr_code.val');
          if (image?.content) this.images.openImageOverlay(image.content, name);
          else this.toasts.error(this.translations.translate('shared/labels.fail.val'));
        }),
      ),
    );
  }
}
