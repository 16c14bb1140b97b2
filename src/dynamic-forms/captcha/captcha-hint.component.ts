import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { HintComponent } from '@kit/hint/hint.component';

/** Of the service; whoever uses it has to name them. */
const PRIVACY_POLICY_URL = 'https://policies.google.com/privacy';
const TERMS_OF_SERVICE_URL = 'https://policies.google.com/terms';

/** Says who watches over the form. */
@Component({
  selector: 'qor-captcha-hint',
  imports: [DotDividedTextComponent, HintComponent, TranslocoPipe],
  template: `
    <qor-hint [text]="recaptchaHintTpl" />
    <ng-template #recaptchaHintTpl>
      {{ 'shared.forms/google_recaptcha_v3.labels.the_form_is_protected.val' | transloco }}
      <qor-dot-divided-text size="small" [parts]="[privacyPolicy, termsOfService]" />
    </ng-template>
    <ng-template #privacyPolicy>
      <a target="_blank" rel="noopener noreferrer" [href]="privacyPolicyUrl">{{
        'shared.forms/google_recaptcha_v3.labels.privacy_policy.val' | transloco
      }}</a>
    </ng-template>
    <ng-template #termsOfService>
      <a target="_blank" rel="noopener noreferrer" [href]="termsOfServiceUrl">{{
        'shared.forms/google_recaptcha_v3.labels.terms_of_service.val' | transloco
      }}</a>
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      margin-block: var(--qor-space-4);
    }

    a {
      display: inline-block;
      padding-block: var(--qor-space-2);
      color: inherit;
      text-decoration: underline;
    }
  `,
})
export class CaptchaHintComponent {
  protected readonly privacyPolicyUrl = PRIVACY_POLICY_URL;
  protected readonly termsOfServiceUrl = TERMS_OF_SERVICE_URL;
}
