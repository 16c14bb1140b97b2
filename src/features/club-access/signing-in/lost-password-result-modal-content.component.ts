import { Component, type OnInit, computed, inject, input } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { dialogClubColors } from '@features/clubs/dialog-club-colors';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import type { UsedClub } from '@session/records/used-club';

/** Whether a link for a new password is on its way. */
@Component({
  selector: 'qor-lost-password-result-modal-content',
  imports: [ResultPageComponent, TranslocoPipe],
  template: `
    <qor-result-page
      illustration="paper-plane-dualtone"
      [title]="(isSuccess() ? 'shared/labels.success.val' : 'shared/labels.fail.val') | transloco"
      [subTitle]="subTitle()"
      [button]="closeButton"
    />
  `,
})
export class LostPasswordResultModalContentComponent implements OnInit {
  private readonly translations = inject(TranslocoService);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });
  private readonly wearColorsOf = dialogClubColors();

  readonly usedClub = input.required<UsedClub>();
  readonly isSuccess = input.required<boolean>();
  /** Why no mail has been sent. */
  readonly failureMessage = input<string | null>();

  protected readonly subTitle = computed(() =>
    this.isSuccess()
      ? this.translations.translate('modules.auth/hints.password_reset_sent_successfully_for_member.val')
      : this.failureMessage(),
  );

  protected readonly closeButton: ResultPageButton = {
    title$: this.translations.selectTranslate('shared/actions.close.val'),
    action: () => this.dialog?.close(),
  };

  ngOnInit(): void {
    this.wearColorsOf(this.usedClub().club);
  }
}
