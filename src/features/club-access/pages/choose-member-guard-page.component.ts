import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { SegmentsActionsService } from '../switching/segments-actions.service';
import { UserInClubMembersListComponent } from '../switching/user-in-club-members-list.component';

/** Stands before the club's pages while nobody acts. */
@Component({
  selector: 'qor-choose-member-guard-page',
  imports: [
    IconComponent,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonTitle,
    IonToolbar,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
    UserInClubMembersListComponent,
  ],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title>{{ 'modules.auth.pages/guard_choose_member.val' | transloco }}</ion-title>
        <ion-buttons slot="end">
          <ion-button
            [attr.aria-label]="'modules.auth/actions.switch_member.val' | transloco"
            (click)="handleSwitchButtonClick()"
          >
            <qor-icon icon="app-user-switch" width="24px" />
          </ion-button>
        </ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-user-in-club-members-list />
    </ion-content>
  `,
})
export class ChooseMemberGuardPageComponent {
  private readonly segmentsActions = inject(SegmentsActionsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  protected handleSwitchButtonClick(): void {
    this.segmentsActions.switchMemberOrClub(this.outlet?.nativeEl);
  }
}
