import { Component } from '@angular/core';
import { DynamicContentValuesComponent } from '@kit/dynamic-content-values/dynamic-content-values.component';
import { DynamicDataSetItemsComponent } from './dynamic-data-set-items.component';
import { VersatileDynamicDataSetComponent } from './versatile-dynamic-data-set.component';

/** The data set as lists of rows. */
@Component({
  selector: 'qor-touch-dynamic-data-set',
  imports: [DynamicContentValuesComponent, DynamicDataSetItemsComponent],
  template: `
    <qor-dynamic-content-values>
      <qor-dynamic-data-set-items [items]="value?.items" />
    </qor-dynamic-content-values>
  `,
})
export class TouchDynamicDataSetComponent extends VersatileDynamicDataSetComponent {}
