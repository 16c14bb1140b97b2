import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component, Injector, inject, input } from '@angular/core';
import type { AtomType } from '@core/values/atom-type';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DrawersService } from '@kit/drawers/drawers.service';
import { ImageSrcPipe } from '@kit/image/image-src.pipe';
import type { IndicatedAvatarSize } from '@kit/indicated-avatar/indicated-avatar-options';
import { IndicatedAvatarComponent } from '@kit/indicated-avatar/indicated-avatar.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';

/** What a picture needs of a member. */
export interface MemberFace {
  id?: number | null;
  image_id?: number | null;
  initials?: string | null;
  /** Tells screen readers whose sheet a tap opens. */
  full_name?: string | null;
}

/** The round picture of a member, or the initials. */
@Component({
  selector: 'qor-member-avatar',
  imports: [AsyncPipe, ImageSrcPipe, IndicatedAvatarComponent, NgTemplateOutlet, ThumbnailComponent],
  template: `
    @if (size(); as size) {
      @if (member(); as member) {
        @if (useMemberDrawer()) {
          <button
            type="button"
            [attr.title]="member.full_name || member.initials"
            (click)="openMemberDrawer(member.id)"
          >
            <span aria-hidden="true"><ng-container [ngTemplateOutlet]="avatar" /></span>
          </button>
        } @else {
          <ng-container [ngTemplateOutlet]="avatar" />
        }
      } @else {
        <ng-container [ngTemplateOutlet]="avatar" />
      }
      <ng-template #avatar>
        <qor-indicated-avatar [indicatedAvatarOptions]="{ avatar: { content: thumbnail, size } }" />
      </ng-template>
    } @else {
      <ng-container [ngTemplateOutlet]="thumbnail" />
    }

    <ng-template #thumbnail>
      <qor-thumbnail
        [fallbackText]="member()?.initials ?? 'U'"
        [imageSrc]="member()?.image_id | imageSrc$: 224 | async"
        [qorAtom]="atomType()"
        [size]="size() ? 'custom' : undefined"
      />
    </ng-template>
  `,
  styles: `
    :host {
      display: inline-block;
      flex: none;
      line-height: 0;
      cursor: pointer;
    }

    span {
      display: contents;
    }

    button {
      position: relative;
      display: block;
      padding: 0;
      border: 0;
      border-radius: 50%;
      background: none;
      color: inherit;
      font: inherit;
      line-height: 0;
      cursor: inherit;

      /* A small picture is as easy to hit as a large one. */
      &::after {
        position: absolute;
        inset: min(0px, (100% - var(--qor-touch-target)) / 2);
        content: '';
      }
    }
  `,
})
export class MemberAvatarComponent {
  private readonly injector = inject(Injector);

  /** An empty one gives the plain thumbnail, which opens nothing. */
  readonly size = input<IndicatedAvatarSize | '' | null>('medium');
  readonly atomType = input<AtomType>('secondary');
  /** A tap opens the member's sheet. */
  readonly useMemberDrawer = input(false);
  readonly member = input<MemberFace | null>();

  protected openMemberDrawer(memberId: number | null | undefined): void {
    if (!memberId) return;
    // Sheets belong to the club's pages; a picture alone also stands elsewhere.
    this.injector.get(DrawersService).openDrawer(REFERENCE_TYPE.member, { itemId: memberId });
  }
}
