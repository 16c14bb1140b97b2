import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { of } from 'rxjs';
import { SingleDynamicContentValueComponent } from '@kit/dynamic-content-value/single-dynamic-content-value.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { LabeledItemContentComponent } from '@kit/labeled-item-content/labeled-item-content.component';
import type { DynamicValueListItem } from './dynamic-value-list-item';
import { VersatileDynamicValueListComponent } from './versatile-dynamic-value-list.component';

/** The value list as rows under the thumb. */
@Component({
  selector: 'qor-touch-dynamic-value-list',
  imports: [
    AsyncPipe,
    IonItem,
    ItemDetailIconComponent,
    ItemListComponent,
    LabeledItemContentComponent,
    SingleDynamicContentValueComponent,
  ],
  template: `
    @if (values.length) {
      <qor-item-list [heading]="(showHeading$ | async) ? heading : ''">
        @for (row of values; track row.type + $index) {
          @let componentData = dynamicContentValues?.[row.type];
          @if (componentData && hasContent(row) && (row.isAvailable$ ?? always$ | async)) {
            <ion-item [button]="!!row.action" [detail]="false" (click)="row.action?.()">
              <qor-labeled-item-content
                [isValueCopiable]="row.isCopiable !== false && !row.action"
                [label]="row.label$ | async"
                [labelPosition]="row.labelPosition ?? 'left'"
              >
                <qor-single-dynamic-content-value
                  [class.action]="row.action"
                  [componentData]="componentData"
                  [componentParams]="row.params"
                />
              </qor-labeled-item-content>
              @if (row.iconName || row.action) {
                <qor-item-detail-icon slot="end" [icon]="row.iconName" />
              }
            </ion-item>
          }
        }
      </qor-item-list>
    }
  `,
  styles: `
    .action {
      color: var(--theme-color-secondary-text);
    }
  `,
})
export class TouchDynamicValueListComponent extends VersatileDynamicValueListComponent {
  protected readonly always$ = of(true);

  protected hasContent({ params, isEmptyValueVisible }: DynamicValueListItem): boolean {
    return !!isEmptyValueVisible || (params['value'] ?? null) !== null;
  }
}
