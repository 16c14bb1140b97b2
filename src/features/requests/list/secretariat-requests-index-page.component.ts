import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe } from '@jsverse/transloco';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { SECRETARIAT_REQUESTS_PAGE_IDS } from '@core/pages/secretariat-requests-pages';
import { activeMemberId } from '@features/members/active-member-id';
import type { FloatingActionButtonItem } from '@kit/floating-action-button-content/floating-action-button-item';
import { FloatingActionButtonContentComponent } from '@kit/floating-action-button-content/floating-action-button-content.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { SecretariatRequestsApiModule } from '../api/secretariat-requests-api.module';
import {
  GeneralCreateSecretariatRequestModalService,
  SecretariatRequestModalsModule,
} from '../creating/general-create-secretariat-request-modal.service';
import { SecretariatRequestsListComponent } from './secretariat-requests-list.component';

/** What the acting member has asked of the club's office, and the way to ask for more. */
@Component({
  selector: 'qor-secretariat-requests-index-page',
  imports: [
    FloatingActionButtonContentComponent,
    IonContent,
    IonFab,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    SecretariatRequestModalsModule,
    SecretariatRequestsApiModule,
    SecretariatRequestsListComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="title | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column><qor-secretariat-requests-list [memberId]="memberId()" /></qor-page-column>
      <ion-fab slot="fixed" horizontal="end" vertical="bottom">
        <qor-floating-action-button-content
          [aria-label]="'modules.secretariat_requests/actions.create.val' | transloco"
          [button]="newRequestButton"
        />
      </ion-fab>
    </ion-content>
  `,
  styles: `
    /* The last row can be read beside the button. */
    qor-page-column {
      padding-bottom: calc(var(--qor-space-6) + 56px);
    }
  `,
})
export class SecretariatRequestsIndexPageComponent {
  private readonly modals = inject(GeneralCreateSecretariatRequestModalService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  protected readonly title = SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestsIndex;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
  protected readonly memberId = activeMemberId();
  protected readonly newRequestButton: FloatingActionButtonItem = {
    type: 'action',
    icon: 'add',
    // The list hears of the new request by itself.
    action: () => this.modals.open({}, this.outlet?.nativeEl),
  };
}
