import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';
import { SegmentsActionsService } from './segments-actions.service';

/** The header of pages that hold a member before the club: no way back, but one to another member or club. */
@Component({
  selector: 'qor-switch-member-header',
  imports: [IconComponent, IonButton, IonButtons, IonHeader, IonTitle, IonToolbar, TranslocoPipe],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title>
          <h1>{{ title() }}</h1>
        </ion-title>
        <ion-buttons slot="end">
          <ion-button
            [attr.aria-label]="'modules.auth/actions.switch_member.val' | transloco"
            (click)="handleSwitchMemberButtonClick()"
          >
            <qor-icon icon="app-user-switch" width="24px" />
          </ion-button>
        </ion-buttons>
      </ion-toolbar>
    </ion-header>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class SwitchMemberHeaderComponent {
  private readonly segmentsActions = inject(SegmentsActionsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  readonly title = input.required<string | null | undefined>();

  protected handleSwitchMemberButtonClick(): void {
    this.segmentsActions.switchMemberOrClub(this.outlet?.nativeEl);
  }
}
