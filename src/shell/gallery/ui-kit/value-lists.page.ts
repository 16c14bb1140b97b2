import { Component } from '@angular/core';
import { of } from 'rxjs';
import type { DynamicDataSetGroup } from '@kit/dynamic-data-set/dynamic-data-set-group';
import { DynamicDataSetComponent } from '@kit/dynamic-data-set/dynamic-data-set.component';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { VALUE_PROVIDERS } from './value-providers';

@Component({
  selector: 'qor-gallery-value-lists',
  imports: [DynamicDataSetComponent, GalleryExampleComponent, TarnfoldDynamicValueListComponent],
  providers: [VALUE_PROVIDERS],
  template: `
    <qor-gallery-example heading="Values that a page puts together">
      <qor-tarnfold-dynamic-value-list heading="Contact" [values]="contact" />
    </qor-gallery-example>
    <qor-gallery-example heading="With the labels below">
      <qor-tarnfold-dynamic-value-list [values]="payment" />
    </qor-gallery-example>
    <qor-gallery-example heading="Values that the gateway puts together">
      <qor-dynamic-data-set [value]="dataSet" />
    </qor-gallery-example>
  `,
})
export class ValueListsPage {
  protected readonly contact: DynamicValueListItem[] = [
    { type: 'text', label$: of('Name'), params: { value: 'Max Weaver' } },
    { type: 'externalLink', label$: of('E-mail'), params: { value: 'max@riverside.example', linkType: 'email' } },
    { type: 'text', label$: of('Nickname'), params: { value: null } },
    { type: 'text', label$: of('Phone number'), params: { value: null }, isEmptyValueVisible: true },
    { type: 'text', label$: of('Teams'), params: { value: 'Under-sevens, Under-nines' }, action: () => undefined },
    { type: 'text', label$: of('Secret'), params: { value: 'hidden' }, isAvailable$: of(false) },
  ];

  protected readonly payment: DynamicValueListItem[] = [
    { type: 'text', label$: of('account number'), labelPosition: 'bottom', params: { value: '2600123456/2010' } },
    { type: 'number', label$: of('players'), labelPosition: 'bottom', params: { value: 1250 } },
    { type: 'boolean', label$: of('paid'), labelPosition: 'bottom', params: { value: true, showIcons: true } },
  ];

  protected readonly dataSet: DynamicDataSetGroup = {
    items: [
      {
        heading: 'Player',
        items: [
          { label: 'First name', item: { dataTypeName: 'String', value: 'Max' } },
          { label: 'Jersey number', item: { dataTypeName: 'Int', value: 7 } },
          {
            items: [
              { label: 'Street', item: { dataTypeName: 'String', value: 'River Road 12' } },
              { label: 'City', item: { dataTypeName: 'String', value: 'Hilltop' } },
            ],
          },
        ],
      },
      {
        heading: 'Health',
        items: [
          {
            label: 'Allergies',
            labelPosition: 'bottom',
            item: { dataTypeName: 'String[]', value: ['Nuts', 'Pollen'] },
          },
          { label: 'Last check-ups', item: { dataTypeName: 'Date[]', value: [] } },
        ],
      },
    ],
  };
}
