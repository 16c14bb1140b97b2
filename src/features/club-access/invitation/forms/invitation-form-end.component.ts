import { Component, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { SubmitButtonComponent } from '@forms/submit-button/submit-button.component';
import { FormErrorsComponent } from '@forms/validation-display/form-errors.component';
import { LinkComponent } from '@kit/link/link.component';

/** How each of the invitation's forms ends: what is wrong, the way on and, where the page has none, the way back. */
@Component({
  selector: 'qor-invitation-form-end',
  imports: [FormErrorsComponent, LinkComponent, SubmitButtonComponent, TranslocoPipe],
  template: `
    <qor-form-errors />
    <qor-submit-button [alignToLeft]="true" [label]="label()" [loading]="isLoading()" [useClubColors]="true" />
    @if (canGoBack()) {
      <p>
        <qor-link (click)="goBack.emit()">{{ 'shared/actions.step_back.val' | transloco }}</qor-link>
      </p>
    }
  `,
  styles: `
    :host {
      display: contents;
    }

    qor-form-errors:empty {
      display: none;
    }

    p {
      margin: 0;
    }
  `,
})
export class InvitationFormEndComponent {
  readonly label = input.required<string>();
  readonly isLoading = input.required<boolean>();
  readonly canGoBack = input(false);

  readonly goBack = output();
}
