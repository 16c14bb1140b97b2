import { Component, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { ColoredTextPillComponent } from '@kit/colored-text-pill/colored-text-pill.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { LabeledItemContentComponent } from '@kit/labeled-item-content/labeled-item-content.component';
import { HealthCheckupStatusPipe } from '../badges/health-checkup-status.pipe';
import type { Member } from '../records/member';

/** How it stands with a member's medical check-up. */
@Component({
  selector: 'qor-health-checkup-status-item',
  imports: [
    ColoredTextPillComponent,
    HealthCheckupStatusPipe,
    IonItem,
    ItemListComponent,
    LabeledItemContentComponent,
    TranslocoPipe,
  ],
  template: `
    @if (member(); as member) {
      <qor-item-list [isSingle]="true">
        <ion-item>
          <qor-labeled-item-content [label]="'shared/labels.status.val' | transloco">
            <qor-colored-text-pill [coloredText]="member.healthCheckupData | healthCheckupStatus" />
          </qor-labeled-item-content>
        </ion-item>
      </qor-item-list>
    }
  `,
})
export class HealthCheckupStatusItemComponent {
  readonly member = input<Member | null>();
}
