import { Component, computed, input, output } from '@angular/core';
import type { BoardAuthor } from '@core/values/board-author';
import type { IndicatedAvatarSize } from '@kit/indicated-avatar/indicated-avatar-options';
import { IndicatedAvatarComponent } from '@kit/indicated-avatar/indicated-avatar.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { MemberAvatarComponent, type MemberFace } from './member-avatar.component';

/** The picture of whoever wrote something. Representatives have a sign in its place, which opens nothing. */
@Component({
  selector: 'qor-member-author-avatar',
  imports: [IndicatedAvatarComponent, MemberAvatarComponent, ThumbnailComponent],
  template: `
    @if (author(); as author) {
      @if (author.isRepresentative) {
        <ng-template #sign>
          <qor-thumbnail iconName="member-representative-author" qorAtom="secondary" size="custom" />
        </ng-template>
        <qor-indicated-avatar [indicatedAvatarOptions]="{ avatar: { content: sign, size: size() } }" />
      } @else {
        <qor-member-avatar
          [member]="face()"
          [size]="size()"
          [useMemberDrawer]="useMemberDrawer()"
          (click)="memberClick.emit($event)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: inline-block;
      flex: none;
      line-height: 0;
    }
  `,
})
export class MemberAuthorAvatarComponent {
  readonly author = input<BoardAuthor | null>();
  readonly size = input<IndicatedAvatarSize>('medium');
  /** A tap opens the member's sheet. */
  readonly useMemberDrawer = input(false);

  readonly memberClick = output<Event>();

  protected readonly face = computed<MemberFace>(() => {
    const author = this.author();
    return {
      id: author?.member_id,
      image_id: author?.member_image_id,
      initials: author?.memberInitials,
      full_name: author?.member_name ?? author?.name,
    };
  });
}
