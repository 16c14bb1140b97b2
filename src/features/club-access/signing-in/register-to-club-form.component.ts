import { Component, type OnInit, inject, input, signal } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { ToastService } from '@core/platform/toast.service';
import { DynamicFormSubmitMethod } from '@dynamic-forms/api/dynamic-form-submit-method';
import { DynamicFormPageComponent } from '@dynamic-forms/page/dynamic-form-page.component';
import { dialogClubColors } from '@features/clubs/dialog-club-colors';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import type { UsedClub } from '@session/records/used-club';

/** The way into a club for somebody without an account: the club's form, then what happens next. */
@Component({
  selector: 'qor-register-to-club-form',
  imports: [DynamicFormPageComponent, ResultPageComponent, TranslocoPipe],
  template: `
    @if (isSubmitted()) {
      <qor-result-page
        illustration="paper-plane-dualtone"
        [title]="'modules.members/registration.labels.registration_submitted.title' | transloco"
        [subTitle]="'modules.members/registration.labels.registration_submitted.desc' | transloco"
        [button]="closeButton"
      />
    } @else {
      <qor-dynamic-form-page
        formId="auth/member_registration"
        [onCaptchaDestroyOptions]="{ dangerouslyPreventPageReload: true }"
        [showDefaultFormTitle]="false"
        [storedLater]="tellStored"
        [submitMethod]="create"
        (successfullySubmitted)="handleSubmitted()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }

    qor-dynamic-form-page {
      max-width: 40rem;
      margin-inline: auto;
      padding: var(--qor-space-4) var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class RegisterToClubFormComponent implements OnInit {
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });
  private readonly wearColorsOf = dialogClubColors();

  readonly usedClub = input.required<UsedClub>();

  protected readonly create = DynamicFormSubmitMethod.create;
  protected readonly isSubmitted = signal(false);
  protected readonly closeButton: ResultPageButton = {
    title$: this.translations.selectTranslate('shared/actions.close.val'),
    action: () => this.dialog?.close(),
  };

  protected readonly tellStored = (): void =>
    this.toasts.success(
      this.translations.translate('modules.members/registration.labels.registration_submitted.title'),
      this.translations.translate('modules.members/registration.labels.registration_submitted.desc'),
    );

  ngOnInit(): void {
    this.wearColorsOf(this.usedClub().club);
  }

  protected handleSubmitted(): void {
    this.isSubmitted.set(true);
    this.toasts.success(this.translations.translate('shared/labels.success.val'));
  }
}
