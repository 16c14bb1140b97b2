import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import type { Comment } from '@core/records/comment';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { MemberAuthorAvatarComponent } from '@features/members/avatars/member-author-avatar.component';
import { MemberAuthorTypeBadgeComponent } from '@features/members/badges/member-author-type-badge.component';
import { DrawersService } from '@kit/drawers/drawers.service';
import { RteComponent } from '@kit/rte/rte.component';

/** Who says what. The line of actions stands inside. */
@Component({
  selector: 'qor-comment-content',
  imports: [FancyDatePipe, MemberAuthorAvatarComponent, MemberAuthorTypeBadgeComponent, RteComponent, TranslocoPipe],
  template: `
    @let author = comment().author;
    <qor-member-author-avatar [author]="author" [size]="isSmall() ? 'small' : 'medium'" (memberClick)="openMember()" />
    <div class="column">
      <div class="head">
        @if (canOpenMember()) {
          <button type="button" class="name" (click)="openMember()">{{ name() }}</button>
        } @else {
          <span class="name">{{ name() }}</span>
        }
        <qor-member-author-type-badge [author]="author" />
      </div>
      @if (author?.isRepresentative) {
        <div class="note">
          {{
            'modules.posts/labels.on_behalf.val'
              | transloco: { memberName: comment().member?.full_name ?? author?.member_name }
          }}
        </div>
      }
      <div class="text">
        <qor-rte [content]="comment().content" [isInline]="true" />
        @if (comment().content_updated_at; as updated) {
          <i class="note"
            >{{ 'shared/labels.updated_date.abbr' | transloco }} {{ updated | fancyDate: 'wiseDateTime' }}</i
          >
        }
      </div>
      <ng-content />
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--qor-space-3);
    }

    .column {
      flex: 1;
      min-width: 0;
    }

    .head {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 var(--qor-space-2);
    }

    .name {
      position: relative;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      font-weight: 600;
      text-align: start;
      overflow-wrap: anywhere;
    }

    i {
      margin-inline-start: var(--qor-space-1);
    }

    /* Reaches into the free space around the line. */
    button::after {
      position: absolute;
      inset: -12px 0;
      content: '';
    }

    /* Who taps a short comment doesn't mean the name above it. */
    qor-rte {
      position: relative;
      display: inline;
    }

    .note {
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }

    .text {
      margin-top: 2px;
      overflow-wrap: anywhere;
      user-select: text;
    }
  `,
})
export class CommentContentComponent {
  private readonly drawers = inject(DrawersService);

  readonly comment = input.required<Comment>();
  readonly isSmall = input(false);

  readonly name = computed(() => {
    const { author, member } = this.comment();
    return member && !author?.isRepresentative ? member.full_name : author?.name;
  });
  protected readonly canOpenMember = computed(() => {
    const { member, member_id, author } = this.comment();
    return !!member && !!member_id && !author?.isAdmin;
  });

  protected openMember(): void {
    const { member_id, author } = this.comment();
    if (member_id && !author?.isAdmin) this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId: member_id });
  }
}
