import { Component, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ResultPageComponent } from '@kit/result-page/result-page.component';

/**
 * The place of the club's registration form, "auth/member_registration", which the gateway describes. The injector around
 * it leads the requests to the club. Until the app can draw such forms it points to the club's web.
 */
@Component({
  selector: 'qor-registration-form',
  imports: [ResultPageComponent, TranslocoPipe],
  template: `
    <qor-result-page
      illustration="no-data-dualtone"
      [title]="'tarnfold_member_app/hints.not_available_in_app.title' | transloco"
      [subTitle]="'tarnfold_member_app/hints.not_available_in_app.desc' | transloco"
    />
  `,
})
export class RegistrationFormComponent {
  readonly successfullySubmitted = output<unknown>();
}
