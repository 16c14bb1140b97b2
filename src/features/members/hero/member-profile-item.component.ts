import { Component, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { MemberAvatarComponent } from '../avatars/member-avatar.component';
import type { Member } from '../records/member';

/** A member in a row: picture, name and what they say about themselves. */
@Component({
  selector: 'qor-member-profile-item',
  imports: [FancyDatePipe, IonItem, ItemDetailIconComponent, ItemTextComponent, MemberAvatarComponent],
  template: `
    @if (member(); as member) {
      <ion-item lines="none" [button]="showArrow()" [detail]="false">
        <qor-member-avatar slot="start" size="large" [member]="member" />
        <div class="texts">
          <qor-item-text class="name">{{ member.full_name }}</qor-item-text>
          @let subtitle = member.profile_bio || (member.birthdate | fancyDate: 'fancyDate');
          @if (subtitle) {
            <qor-item-text class="subtitle" size="subtitle">{{ subtitle }}</qor-item-text>
          }
        </div>
        @if (showArrow()) {
          <qor-item-detail-icon slot="end" />
        }
      </ion-item>
    }
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    ion-item {
      --background: transparent;
    }

    qor-member-avatar {
      margin-inline-end: var(--qor-space-3);
    }

    .texts {
      margin-block: var(--qor-space-2);
    }

    .name {
      font-weight: 600;
    }

    /* However long a text somebody has written about themselves, here it is the head of a page. */
    @container (width > 16em) {
      .subtitle {
        display: -webkit-box;
        overflow: hidden;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: var(--profile-item-lines, 2);
      }
    }
  `,
})
export class MemberProfileItemComponent {
  readonly member = input<Member | null>();
  /** The row looks tappable; what a tap does is the page's affair. */
  readonly showArrow = input(false);
}
