import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { IconComponent } from '@kit/icon/icon.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { runToEnd } from '../../run-to-end';
import { EventCancellationTypesDataGridComponent } from './event-cancellation-types-data-grid.component';
import { EventCancellationTypesModule } from './event-cancellation-types.module';
import { ManagementEventCancellationTypesActionsService } from './management-event-cancellation-types-actions.service';

@Component({
  selector: 'qor-event-cancellation-types-page',
  imports: [
    EventCancellationTypesDataGridComponent,
    EventCancellationTypesModule,
    IconComponent,
    IonButton,
    IonButtons,
    IonContent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="pageId | transloco">
      @if (canCreate()) {
        <ion-buttons slot="end">
          <ion-button [attr.aria-label]="'shared/actions.create.val' | transloco" (click)="create()">
            <qor-icon icon="add" width="16px" />
          </ion-button>
        </ion-buttons>
      }
    </qor-page-header>
    <ion-content qorRefreshable>
      <qor-refresher />
      <qor-event-cancellation-types-data-grid />
    </ion-content>
  `,
})
export class EventCancellationTypesPageComponent {
  private readonly actions = inject(ManagementEventCancellationTypesActionsService);
  private readonly executeAction = runToEnd();

  protected readonly pageId = EVENTS_PAGES.managementSettingsEventCancellationTypesIndex;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
  protected readonly canCreate = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.eventCancellationType,
      permissionType: 'write',
    }),
  );

  protected create(): void {
    this.executeAction(this.actions.createEventCancellationType());
  }
}
