import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import type { SecretariatRequest } from '../records/secretariat-request';
import { SecretariatRequestCommentsListComponent } from './secretariat-request-comments-list.component';

/** The comments on a phone. */
@Component({
  selector: 'qor-ion-secretariat-requests-comments-list',
  imports: [NoResultsComponent, SecretariatRequestCommentsListComponent, TranslocoPipe],
  template: `
    <qor-secretariat-request-comments-list
      #list
      [commentsDisabledTpl]="disabled"
      [secretariatRequest]="secretariatRequest()"
    />
    <ng-template #disabled>
      <qor-no-results illustration="comments-disabled-dualtone" [title]="list.commentsDisabledText() | transloco" />
    </ng-template>
  `,
})
export class IonSecretariatRequestsCommentsListComponent {
  readonly secretariatRequest = input.required<SecretariatRequest>();
}
