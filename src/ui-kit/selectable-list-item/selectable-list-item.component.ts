import { Component, input, model, output } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import { IonItem } from '@ionic/angular/ion-item';
import { UnreadBadgeComponent } from '@kit/badge/unread-badge.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { IonCheckbox } from '@kit/toolkit-fields/ion-checkbox.component';

export interface SelectableListItemImage {
  src: SafeUrl | string | null;
  backgroundColor?: string | null;
}

/** A choice in a list. A tap marks it; the page takes the mark from the other rows. */
@Component({
  selector: 'qor-selectable-list-item',
  imports: [IonCheckbox, IonItem, ItemTextComponent, ThumbnailComponent, UnreadBadgeComponent],
  template: `
    <ion-item lines="none">
      <ion-checkbox
        justify="space-between"
        [checked]="isSelected()"
        [disabled]="isDisabled()"
        (ionChange)="handleItemSelected(checkbox)"
        #checkbox
      >
        <!-- All in the label: a tap anywhere on the row chooses it. -->
        <div class="row">
          @if (image(); as image) {
            <qor-thumbnail
              qorAtom="secondary"
              size="large"
              [imageSrc]="image.src"
              [style.--custom-icon-background-color]="image.backgroundColor"
            />
          }
          <div class="texts">
            <qor-item-text>{{ title() }}</qor-item-text>
            @if (subTitle()) {
              <qor-item-text size="subtitle">{{ subTitle() }}</qor-item-text>
            }
          </div>
          @if (badgeValue(); as count) {
            <qor-unread-badge [count]="count" />
          }
        </div>
      </ion-checkbox>
    </ion-item>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    :host(:not(:first-child)) {
      border-top: 0.55px solid var(--theme-line);
    }

    /* Reaches into the space above and below the label. */
    qor-thumbnail {
      margin-block: calc(var(--qor-space-3) * -1);
    }

    ion-checkbox {
      width: 100%;
      opacity: 1;

      &::part(label) {
        flex: 1;
        min-width: 0;
        margin-block: var(--qor-space-3);
        overflow: visible;
        opacity: 1;
      }
    }

    .row {
      display: flex;
      align-items: center;
      gap: var(--qor-space-3);
    }

    .texts {
      flex: 1;
      min-width: 0;
    }

    /* Brothers and sisters differ in the end of their names. */
    qor-item-text {
      white-space: normal;
      overflow-wrap: anywhere;
    }

    /* Names and dates need the place of the pictures. */
    @container (width < 10em) {
      qor-thumbnail {
        display: none;
      }
    }
  `,
})
export class SelectableListItemComponent {
  readonly title = input<string | null>();
  readonly subTitle = input<string | null>();
  readonly badgeValue = input<number | null>();
  readonly isSelected = model(false);
  readonly isDisabled = input(false);
  readonly image = input<SelectableListItemImage | null>();

  readonly selected = output();

  /** The toolkit's box would untick itself. */
  protected handleItemSelected(checkbox: IonCheckbox): void {
    checkbox.checked = true;
    this.isSelected.set(true);
    this.selected.emit();
  }
}
