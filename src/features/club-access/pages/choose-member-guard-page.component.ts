import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { SwitchMemberHeaderComponent } from '../switching/switch-member-header.component';
import { UserInClubMembersListComponent } from '../switching/user-in-club-members-list.component';

/** Stands before the club's pages while nobody acts. */
@Component({
  selector: 'qor-choose-member-guard-page',
  imports: [
    IonContent,
    RefreshableDirective,
    RefresherComponent,
    SwitchMemberHeaderComponent,
    TranslocoPipe,
    UserInClubMembersListComponent,
  ],
  template: `
    <qor-switch-member-header [title]="'modules.auth.pages/guard_choose_member.val' | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-user-in-club-members-list />
    </ion-content>
  `,
})
export class ChooseMemberGuardPageComponent {}
