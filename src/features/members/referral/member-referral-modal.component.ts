import { Component, ErrorHandler, inject, input } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { ShareService } from '@core/platform/share.service';
import { ResultPageComponent } from '@kit/result-page/result-page.component';

/** The acting member's link for inviting others to the club. */
@Component({
  selector: 'qor-member-referral-modal',
  imports: [ResultPageComponent, TranslocoPipe],
  template: `
    <qor-result-page
      illustration="settings-tile-member-groups-dualtone"
      [button]="shareButton"
      [subTitle]="'modules.members/actions.invite_new_referral_member.desc' | transloco"
      [title]="'modules.members/actions.invite_new_referral_member.title' | transloco"
      [useMinimalisticView]="true"
    />
  `,
})
export class MemberReferralModalComponent {
  private readonly shares = inject(ShareService);
  private readonly errorHandler = inject(ErrorHandler);

  readonly referralUrl = input<string | null>();

  protected readonly shareButton = {
    title$: inject(TranslocoService).selectTranslate<string>('shared/actions.share.val'),
    action: () => this.share(),
  };

  private share(): void {
    const url = this.referralUrl();
    if (!url) return;
    this.shares.share({ url }).subscribe({ error: (error: unknown) => this.errorHandler.handleError(error) });
  }
}
