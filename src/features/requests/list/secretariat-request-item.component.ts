import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { AtomDirective } from '@kit/atom/atom.directive';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import {
  DetailItemContentDirective,
  DetailItemLinksDirective,
  DetailItemThumbnailDirective,
} from '@kit/detail-item/detail-item-templates';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { TagComponent } from '@kit/tag/tag.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { SecretariatRequestDetailTab } from '../detail/secretariat-request-detail-tab';
import type { SecretariatRequest } from '../records/secretariat-request';

/** A request and how it stands. Where the row leads is up to the list around it; its tags lead to tabs of the page. */
@Component({
  selector: 'qor-secretariat-request-item',
  imports: [
    AtomDirective,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemLinksDirective,
    DetailItemThumbnailDirective,
    FancyDatePipe,
    ItemTextComponent,
    RouterLink,
    TagComponent,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    @let request = secretariatRequest();
    <qor-detail-item [isWide]="isDetailPage()">
      <qor-thumbnail
        *qorDetailItemThumbnail
        size="small"
        [iconName]="request.statusIconData.iconName"
        [qorAtom]="request.statusIconData.color"
      />
      <ng-container *qorDetailItemContent>
        <qor-item-text [size]="isDetailPage() ? 'headline' : 'normal'">{{ request.subject }}</qor-item-text>
        <qor-item-text size="subtitle">
          @if (request.isOpen) {
            {{ 'shared/labels.created_date.abbr' | transloco }} {{ request.created_at | fancyDate: 'fancyDateTime' }}
          } @else {
            {{ secretariatRequestStatus() }} {{ request.handled_at | fancyDate: 'fancyDateTime' }}
          }
        </qor-item-text>
        @if (request.isOpen && request.isWaitingForMember) {
          <qor-tag
            qorAtom="light"
            [value]="'modules.secretariat_requests/labels.waiting_for_your_reaction.val' | transloco"
          />
        }
      </ng-container>
      <ng-container *qorDetailItemLinks>
        @for (link of links(); track link.tab) {
          <a
            [attr.aria-label]="(link.label | transloco) + ' ' + link.count + ': ' + request.subject"
            [fragment]="link.tab"
            [routerLink]="secretariatRequestDetailPageLink()"
            (click)="$event.stopPropagation()"
          >
            <qor-tag qorAtom="light" [iconName]="link.icon" [value]="link.count" />
          </a>
        }
      </ng-container>
    </qor-detail-item>
  `,
  styles: `
    :host {
      --tag-white-space: normal;

      display: block;
    }

    a {
      display: inline-grid;
      place-items: center start;
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
      margin-top: calc(-1 * var(--qor-space-4));
      text-decoration: none;

      /* Below the texts of the row. */
      &:first-child {
        margin-inline-start: calc(28px + var(--qor-space-3));
      }
    }
  `,
})
export class SecretariatRequestItemComponent {
  readonly secretariatRequest = input.required<SecretariatRequest>();
  readonly secretariatRequestStatus = input<unknown>();
  readonly isDetailPage = input(false);
  readonly secretariatRequestDetailPageLink = input<string | null>(null);

  protected readonly links = computed(() => {
    if (this.isDetailPage()) return [];
    const { comments_count, secretariat_request_attachments } = this.secretariatRequest();
    return [
      {
        tab: SecretariatRequestDetailTab.comments,
        label: 'shared/labels.comments.val',
        icon: 'app-comment' as const,
        count: comments_count,
      },
      {
        tab: SecretariatRequestDetailTab.attachments,
        label: 'modules.secretariat_requests/labels.attachments.val',
        icon: 'app-attachment' as const,
        count: secretariat_request_attachments?.length,
      },
    ].filter(({ count }) => count);
  });
}
