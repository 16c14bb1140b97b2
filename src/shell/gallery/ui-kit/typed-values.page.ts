import { Component, inject } from '@angular/core';
import { DynamicContentValueComponent } from '@kit/dynamic-content-value/dynamic-content-value.component';
import { DynamicContentValuesComponent } from '@kit/dynamic-content-values/dynamic-content-values.component';
import { SelectedReplicationService } from '@kit/replicated-value/selected-replication.service';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { GalleryValueComponent } from '../frame/gallery-value.component';
import { VALUE_PROVIDERS } from './value-providers';

const FORM = { en: 'Registration form', cs: 'Přihláška', de: 'Anmeldung' };

@Component({
  selector: 'qor-gallery-typed-values',
  imports: [
    DynamicContentValueComponent,
    DynamicContentValuesComponent,
    GalleryExampleComponent,
    GalleryValueComponent,
  ],
  providers: [VALUE_PROVIDERS, SelectedReplicationService],
  template: `
    <qor-gallery-example heading="Every type that the gateway names">
      <qor-dynamic-content-values>
        @for (item of items; track item) {
          <qor-gallery-value [name]="item.dataTypeName"><qor-dynamic-content-value [item]="item" /></qor-gallery-value>
        }
      </qor-dynamic-content-values>
    </qor-gallery-example>
  `,
})
export class TypedValuesPage {
  protected readonly items = [
    { dataTypeName: 'String', value: 'Under-sevens' },
    { dataTypeName: 'String[]', value: ['Coach', 'Parent'] },
    { dataTypeName: 'String', value: null },
    { dataTypeName: 'Html', value: 'Bring <strong>clean</strong> shoes.' },
    { dataTypeName: 'Int', value: 12_500 },
    { dataTypeName: 'Decimal', value: { value: 3.14159, formatted: '3.14' } },
    { dataTypeName: 'Bool', value: false },
    { dataTypeName: 'Date', value: '2027-03-01' },
    { dataTypeName: 'DateTime', value: '2027-03-01 17:30:00' },
    { dataTypeName: 'Range<DateTime>', value: { from: '2027-03-01 17:30:00', to: '2027-03-01 19:00:00' } },
    { dataTypeName: 'Url', value: 'https://riverside.example/plan' },
    { dataTypeName: 'Email', value: 'coach@riverside.example' },
    { dataTypeName: 'PhoneNumber', value: { dial_code: '420', phone_number: '601234567' } },
    {
      dataTypeName: 'Ref<15>[]',
      value: [
        { id: 1, name: 'consent.pdf' },
        { id: 2, name: 'team.jpg' },
      ],
    },
    { dataTypeName: 'Ref<27>', value: { type: 27, id: 100, name: 'Max Weaver', exists: true } },
    { dataTypeName: 'Multilingual<String>', value: FORM },
    { dataTypeName: 'Multilingual<String>', value: { en: 'Annual fee', cs: 'Roční příspěvek' } },
    { dataTypeName: 'SignupParticipantStates', value: { unverified: 2, uncompleted: 0, completed: 5 } },
    { dataTypeName: 'SignupParticipantCapacity', value: { main: 10, alternate: 5 } },
    { dataTypeName: 'SignupParticipantCapacity', value: { main: 0 } },
  ];

  constructor() {
    inject(SelectedReplicationService).selectReplication('en');
  }
}
