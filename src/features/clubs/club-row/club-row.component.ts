import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import type { Club } from '@core/records/club';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { GetLogoImageUrlPipe } from '../logo/get-logo-image-url.pipe';

/** A club to choose from a list. */
@Component({
  selector: 'qor-club-row',
  imports: [AsyncPipe, GetLogoImageUrlPipe, IonItem, ItemDetailIconComponent, ItemTextComponent, ThumbnailComponent],
  template: `
    @let known = club();
    @let color = known.ui_settings?.color_scheme?.light?.primary;
    <ion-item [button]="true" [detail]="false">
      <qor-thumbnail
        slot="start"
        iconName="app-club-manager"
        qorAtom="medium"
        size="large"
        [imageSrc]="known.uuid | getLogoImageUrl$: { clubId: known.id, logoImagePath: known.logoImageUrl } | async"
        [style.--custom-icon-background-color]="color?.base"
        [style.--custom-icon-color]="color?.contrast"
      />
      <qor-item-text>{{ known.name }}</qor-item-text>
      <qor-item-detail-icon slot="end" />
    </ion-item>
  `,
  styles: `
    :host {
      display: block;
    }

    qor-thumbnail {
      --custom-image-padding: 4px;

      margin-block: var(--qor-space-3);
    }

    qor-item-text {
      font-weight: 600;
    }
  `,
})
export class ClubRowComponent {
  readonly club = input.required<Club>();
}
