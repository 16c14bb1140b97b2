import { Component, computed, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { DynamicContentValueComponent } from '@kit/dynamic-content-value/dynamic-content-value.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { LabeledItemContentComponent } from '@kit/labeled-item-content/labeled-item-content.component';
import { type DynamicDataSetEntry, isDynamicDataSetGroup, isDynamicDataSetItem } from './dynamic-data-set-group';

/** The entries of a group. Groups at the top are lists of their own; deeper ones only keep their values together. */
@Component({
  selector: 'qor-dynamic-data-set-items',
  imports: [DynamicContentValueComponent, IonItem, ItemListComponent, LabeledItemContentComponent],
  template: `
    @for (entry of entries(); track entry.key) {
      @if (entry.group; as group) {
        @if (isTopLevelGroup()) {
          <qor-item-list [heading]="group.heading">
            <qor-dynamic-data-set-items [isTopLevelGroup]="false" [items]="group.items" />
          </qor-item-list>
        } @else {
          <qor-dynamic-data-set-items [isTopLevelGroup]="false" [items]="group.items" />
        }
      }
      @if (entry.item; as item) {
        <ion-item>
          <qor-labeled-item-content [label]="item.label" [labelPosition]="item.labelPosition ?? 'left'">
            <qor-dynamic-content-value [item]="item.item" />
          </qor-labeled-item-content>
        </ion-item>
      }
    }
  `,
  styles: `
    qor-item-list {
      display: block;

      &:not(:last-child) {
        margin-block-end: var(--qor-space-5);
      }
    }

    /* The list draws no lines within its last child, and all rows of a group stand there. */
    :is(ion-item, qor-dynamic-data-set-items) + :is(ion-item, qor-dynamic-data-set-items)::before {
      display: block;
      margin-inline-start: var(--qor-space-4);
      border-block-start: 0.55px solid var(--theme-line);
      content: '';
    }
  `,
})
export class DynamicDataSetItemsComponent {
  readonly items = input<readonly DynamicDataSetEntry[] | null>();
  readonly isTopLevelGroup = input(true);

  protected readonly entries = computed(() =>
    (this.items() ?? []).map((entry, index) => {
      const item = isDynamicDataSetItem(entry) ? entry : undefined;
      // A row goes on with a new value; one of another type needs another renderer.
      const key = `${item?.item.dataTypeName} ${index}`;
      return { key, item, group: isDynamicDataSetGroup(entry) ? entry : undefined };
    }),
  );
}
