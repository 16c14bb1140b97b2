import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DetailItemContentDirective, DetailItemThumbnailDirective } from '@kit/detail-item/detail-item-templates';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { MemberAuthorAvatarComponent } from '../avatars/member-author-avatar.component';
import { MemberAuthorTypeBadgeComponent } from '../badges/member-author-type-badge.component';
import { VersatileMemberAuthorItemComponent } from './versatile-member-author-item.component';

@Component({
  selector: 'qor-touch-member-author-item',
  imports: [
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemThumbnailDirective,
    ItemTextComponent,
    MemberAuthorAvatarComponent,
    MemberAuthorTypeBadgeComponent,
    TranslocoPipe,
  ],
  template: `
    @if (author; as author) {
      <qor-detail-item [isPadded]="hasPadding" [isWide]="true">
        <qor-member-author-avatar *qorDetailItemThumbnail [author]="author" (memberClick)="openMemberDrawer()" />
        <div *qorDetailItemContent>
          @if (canOpenMemberDrawer && !author.isRepresentative) {
            <button type="button" class="name linked" (click)="openMemberDrawer()">{{ author.name }}</button>
          } @else {
            <span class="name" [class.linked]="author.member_id && !author.isRepresentative">{{ author.name }}</span>
          }
          @let age = showAge ? author.member_birth_info?.age : null;
          @if (author.isRepresentative || age) {
            <qor-item-text size="subtitle">
              @if (author.isRepresentative) {
                <span>{{ 'modules.posts/labels.on_behalf.val' | transloco: { memberName: author.member_name } }}</span>
              }
              @if (age) {
                <span>{{ 'shared/labels.age.val' | transloco: { years: age } }}</span>
              }
            </qor-item-text>
          }
          <qor-member-author-type-badge [author]="author" />
        </div>
      </qor-detail-item>
    }
  `,
  styles: `
    .name {
      position: relative;
      display: block;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      font-weight: 600;
      text-align: start;
      overflow-wrap: anywhere;
    }

    .linked {
      color: var(--theme-color-secondary-text);
    }

    /* Reaches as far as the row, which is higher than a line of text. */
    button::after {
      position: absolute;
      inset: -11px 0;
      content: '';
    }

    span + span::before {
      content: ', ';
    }
  `,
})
export class MemberAuthorItemComponent extends VersatileMemberAuthorItemComponent {}
