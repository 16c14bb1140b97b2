import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe } from '@jsverse/transloco';
import type { IllustrationName } from '@core/graphics/illustration-name';
import { SegmentsActionsService } from '@features/club-access/switching/segments-actions.service';
import { IconComponent } from '@kit/icon/icon.component';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';

/** What all error pages have in common: a picture, what happened, and the ways on. */
@Component({
  selector: 'qor-error-page',
  imports: [
    IconComponent,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonTitle,
    IonToolbar,
    ResultPageComponent,
    TranslocoPipe,
  ],
  template: `
    @if (hasHeader()) {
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
              <qor-icon icon="app-user-switch" width="24px" aria-hidden="true" />
            </ion-button>
          </ion-buttons>
        </ion-toolbar>
      </ion-header>
    }
    <ion-content [color]="hasHeader() ? 'light' : undefined">
      <qor-result-page
        [illustration]="illustration()"
        [title]="title()"
        [subTitle]="subTitle()"
        [button]="button()"
        [links]="links()"
      />
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    qor-result-page {
      display: grid;
      min-height: 100%;
      padding-block: env(safe-area-inset-top) env(safe-area-inset-bottom);
    }
  `,
})
export class ErrorPageComponent {
  private readonly segmentsActions = inject(SegmentsActionsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  readonly illustration = input<IllustrationName>('no-data-dualtone');
  readonly title = input.required<string>();
  readonly subTitle = input.required<string>();
  readonly button = input<ResultPageButton | null>();
  readonly links = input<readonly ResultPageButton[]>([]);
  /** With the way to another member or club. */
  readonly hasHeader = input(false);

  protected handleSwitchMemberButtonClick(): void {
    this.segmentsActions.switchMemberOrClub(this.outlet?.nativeEl);
  }
}
