import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonItem } from '@ionic/angular/ion-item';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import type { IconName } from '@core/graphics/icon-name';
import { LocationService } from '@core/platform/location.service';
import { UnreadBadgeComponent } from '@kit/badge/unread-badge.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent, type ItemTextSize } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import type { DynamicActionListItem } from './dynamic-action-list-item';
import { IsDynamicActionItemPipe } from './is-dynamic-action-item.pipe';

/** What the row's last icon says about a tap. Pages of the app have the default arrow. */
const DETAIL_ICONS: Partial<Record<string, IconName>> = {
  file: 'app-download-outline',
  externalLink: 'app-external-link',
};

/** A menu described as data: each row opens a dialog, a file, a page of the app or an address outside. */
@Component({
  selector: 'qor-dynamic-action-list',
  imports: [
    AsyncPipe,
    IonItem,
    IonRouterLink,
    IsDynamicActionItemPipe,
    ItemDetailIconComponent,
    ItemListComponent,
    ItemTextComponent,
    NgTemplateOutlet,
    RouterLink,
    ThumbnailComponent,
    UnreadBadgeComponent,
  ],
  template: `
    <qor-item-list [heading]="heading()" [inlineLines]="true" [isSingle]="items()?.length === 1">
      @for (item of items(); track $index) {
        @if (!item.isAvailable$ || (item.isAvailable$ | async)) {
          @if (item | isDynamicActionItem) {
            <ion-item [button]="true" [detail]="false" (click)="item.action?.()">
              <ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: item }" />
            </ion-item>
          } @else if (item.type === 'externalLink') {
            <ion-item [button]="true" [detail]="false" (click)="openExternalLink(item.link)">
              <ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: item }" />
            </ion-item>
          } @else if (item.type === 'pageLink') {
            <ion-item
              [button]="true"
              [detail]="false"
              [routerLink]="item.link"
              [replaceUrl]="item.replaceRouterLinkUrl === true"
            >
              <ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: item }" />
            </ion-item>
          }
        }
      }
    </qor-item-list>

    <ng-template let-item #content>
      @if (item.icon; as icon) {
        <qor-thumbnail slot="start" size="small" [iconName]="icon.name" [qorAtom]="icon.color ?? 'secondary'" />
      }
      <div class="label">
        <qor-item-text [size]="size()">{{ item.label$ | async }}</qor-item-text>
        @if (item.note) {
          <qor-item-text size="subtitle">{{ item.note }}</qor-item-text>
        }
      </div>
      @if (item.badgeValue; as count) {
        <qor-unread-badge slot="end" [count]="count" />
      }
      <qor-item-detail-icon slot="end" [icon]="detailIcons[item.type]" />
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    /* In large type the words need the room of the icon. */
    @container (width < 11em) {
      [slot='start'] {
        display: none;
      }
    }

    .label {
      margin-block: var(--qor-space-2);
    }

    [slot='start'] {
      margin-inline-end: var(--qor-space-3);
    }

    [slot='end'] {
      margin-inline-start: var(--qor-space-2);
    }
  `,
})
export class DynamicActionListComponent {
  private readonly location = inject(LocationService);

  readonly heading = input<string | null>();
  readonly items = input<readonly DynamicActionListItem[] | null>();
  readonly size = input<ItemTextSize>('normal');

  protected readonly detailIcons = DETAIL_ICONS;

  openExternalLink(link: string | null | undefined): void {
    if (link) this.location.openLink(link, '_blank');
  }
}
