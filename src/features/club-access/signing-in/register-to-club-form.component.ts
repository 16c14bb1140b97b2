import { Component, type OnInit, inject, input, signal } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { ToastService } from '@core/platform/toast.service';
import { dialogClubColors } from '@features/clubs/dialog-club-colors';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import type { UsedClub } from '@session/records/used-club';
import { RegistrationFormComponent } from './registration-form.component';

/** The way into a club for somebody without an account: the club's form, then what happens next. */
@Component({
  selector: 'qor-register-to-club-form',
  imports: [RegistrationFormComponent, ResultPageComponent, TranslocoPipe],
  template: `
    @if (isSubmitted()) {
      <qor-result-page
        illustration="paper-plane-dualtone"
        [title]="'modules.members/registration.labels.registration_submitted.title' | transloco"
        [subTitle]="'modules.members/registration.labels.registration_submitted.desc' | transloco"
        [button]="closeButton"
      />
    } @else {
      <qor-registration-form (successfullySubmitted)="handleSubmitted()" />
    }
  `,
})
export class RegisterToClubFormComponent implements OnInit {
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });
  private readonly wearColorsOf = dialogClubColors();

  readonly usedClub = input.required<UsedClub>();

  protected readonly isSubmitted = signal(false);
  protected readonly closeButton: ResultPageButton = {
    title$: this.translations.selectTranslate('shared/actions.close.val'),
    action: () => this.dialog?.close(),
  };

  ngOnInit(): void {
    this.wearColorsOf(this.usedClub().club);
  }

  protected handleSubmitted(): void {
    this.isSubmitted.set(true);
    this.toasts.success(this.translations.translate('shared/labels.success.val'));
  }
}
