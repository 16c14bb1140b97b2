import { Component, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DynamicFormSubmitMethod } from '@dynamic-forms/api/dynamic-form-submit-method';
import { DynamicFormPageComponent } from '@dynamic-forms/page/dynamic-form-page.component';
import { FormSkeletonComponent } from '@kit/form-skeleton/form-skeleton.component';
import { ResultPageComponent } from '@kit/result-page/result-page.component';

/**
 * The club's own form for somebody without an account. The injector around it leads the requests to the club. Few who log
 * in need it, so its code comes with its first use.
 */
@Component({
  selector: 'qor-registration-form',
  imports: [DynamicFormPageComponent, FormSkeletonComponent, ResultPageComponent, TranslocoPipe],
  template: `
    @defer (on immediate) {
      <qor-dynamic-form-page
        formId="auth/member_registration"
        [onCaptchaDestroyOptions]="{ dangerouslyPreventPageReload: true }"
        [showDefaultFormTitle]="false"
        [submitMethod]="submitMethod"
        (successfullySubmitted)="successfullySubmitted.emit($event)"
      />
    } @placeholder {
      <qor-form-skeleton [controlCount]="5" [showLabel]="false" />
    } @error {
      <qor-result-page [title]="'shared/labels.fail.val' | transloco" />
    }
  `,
  styles: `
    :host {
      display: block;
      max-width: 30rem;
      margin-inline: auto;
      padding: var(--qor-space-5) var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class RegistrationFormComponent {
  protected readonly submitMethod = DynamicFormSubmitMethod.create;

  readonly successfullySubmitted = output<unknown>();
}
