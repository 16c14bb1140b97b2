import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, contentChild, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import {
  DetailItemContentDirective,
  DetailItemFooterDirective,
  DetailItemLinksDirective,
  DetailItemSwipeActionsDirective,
  DetailItemThumbnailDirective,
} from './detail-item-templates';

/** A row of which the page draws the parts: templates marked as thumbnail, content, footer and swipe actions. */
@Component({
  selector: 'qor-detail-item',
  imports: [IonItem, IonItemOptions, IonItemSliding, NgTemplateOutlet],
  template: `
    @if (isCard() || !isPadded()) {
      <div class="plain" [class.card]="isCard()"><ng-container [ngTemplateOutlet]="parts" /></div>
    } @else {
      <div class="row" [class.card]="!isWide()">
        @if (swipeActions(); as swipeActions) {
          <ion-item-sliding>
            <ng-container [ngTemplateOutlet]="row" />
            <ion-item-options side="end">
              <ng-container [ngTemplateOutlet]="swipeActions.template" />
            </ion-item-options>
          </ion-item-sliding>
        } @else {
          <ng-container [ngTemplateOutlet]="row" />
        }
        @if (links(); as links) {
          <div class="links"><ng-container [ngTemplateOutlet]="links.template" /></div>
        }
      </div>
    }

    <ng-template #row>
      <ion-item lines="none" [button]="isClickable() && !isWide()" [detail]="showDetailIcon()">
        <ng-container [ngTemplateOutlet]="parts" />
      </ion-item>
    </ng-template>

    <ng-template #parts>
      <div class="column">
        <div class="line">
          <ng-container [ngTemplateOutlet]="thumbnail()?.template ?? null" />
          @if (content(); as content) {
            <div class="content"><ng-container [ngTemplateOutlet]="content.template" /></div>
          }
        </div>
        @if (footer(); as footer) {
          <div class="footer"><ng-container [ngTemplateOutlet]="footer.template" /></div>
        }
      </div>
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }

    /* Says what a page is about, close below its header. */
    :host(.heads-page) {
      margin-block: calc(-1 * var(--qor-space-2));
    }

    .row {
      contain: content;
    }

    ion-item {
      --background: transparent;
      --inner-padding-bottom: var(--qor-space-2);
      --inner-padding-top: var(--qor-space-2);
    }

    /* What slides covers the actions beneath it. */
    ion-item-sliding ion-item {
      --background: var(--ion-background-color);
    }

    .card ion-item-sliding ion-item {
      --background: var(--theme-card);
    }

    .plain {
      display: flex;
      align-items: center;
      min-height: 48px;
    }

    .plain.card {
      padding: var(--qor-space-2) var(--qor-space-4);
    }

    .column {
      width: 100%;
      padding-block: var(--qor-space-1);
    }

    .line {
      display: flex;
      align-items: center;
      gap: var(--qor-space-3);
    }

    .content {
      flex: 1;
      min-width: 0;
    }

    .footer {
      padding-top: var(--qor-space-2);

      &:empty {
        display: none;
      }
    }

    .links {
      padding: 0 var(--qor-space-4);

      &:empty {
        display: none;
      }
    }

    .plain:not(.card) .column {
      padding-block: 0;
    }
  `,
  host: { '[class.heads-page]': 'isWide() && isPadded()' },
})
export class DetailItemComponent {
  /** Reaches from edge to edge. */
  readonly isWide = input(false);
  /** Otherwise it is no row, but a part of what it stands in. */
  readonly isPadded = input(true);
  /** Looks tappable; wide rows never do. */
  readonly isClickable = input(true);
  readonly showDetailIcon = input(false);

  protected readonly thumbnail = contentChild(DetailItemThumbnailDirective, { descendants: true });
  protected readonly content = contentChild(DetailItemContentDirective, { descendants: true });
  protected readonly footer = contentChild(DetailItemFooterDirective, { descendants: true });
  protected readonly links = contentChild(DetailItemLinksDirective, { descendants: true });
  protected readonly swipeActions = contentChild(DetailItemSwipeActionsDirective, { descendants: true });

  /** What stands alone and isn't tapped itself is no row. */
  protected readonly isCard = computed(
    () => !this.isClickable() && !this.isWide() && !this.swipeActions() && !this.links(),
  );
}
