import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { ErrorPageComponent } from './error-page.component';
import { wayOn } from './page-button';

/** Something other than the club's gateway has answered, such as the login page of a hotel. */
@Component({
  selector: 'qor-bad-server-error-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="app-server-error-dualtone"
      [title]="'shared.errors.pages/bad_server.val' | transloco"
      [subTitle]="'shared.errors.pages/bad_server.desc' | transloco"
      [button]="button()"
    />
  `,
})
export class BadServerErrorPageComponent {
  protected readonly button = wayOn(ClubManagerPageIds.index);
}
