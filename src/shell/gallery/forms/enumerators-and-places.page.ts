import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FullAddress } from '@core/records/full-address';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorValueComponent } from '@features/enumerators/elements/enumerator-value.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { RealPlaceValueComponent } from '@features/places/elements/real-place-value.component';
import { FullAddressValueComponent } from '@kit/full-address-value/full-address-value.component';
import { ControlStatesComponent } from './control-states.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-enumerators-and-places',
  imports: [
    ControlStatesComponent,
    EnumeratorControlComponent,
    EnumeratorValueComponent,
    FullAddressValueComponent,
    GalleryExampleComponent,
    ReactiveFormsModule,
    RealPlaceValueComponent,
  ],
  template: `
    <qor-gallery-control-states heading="A value of a code list" filled="cash">
      <ng-template let-control>
        <qor-enumerator-control
          label="Payment method"
          [allowClear]="true"
          [disabledOptionIds]="['payment_service']"
          [enumerator]="EnumeratorName.payment_method"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-example heading="Its label, and that of an unknown value">
      <p><qor-enumerator-value value="cash" [enumeratorName]="EnumeratorName.payment_method" /></p>
      <p><qor-enumerator-value value="barter" [enumeratorName]="EnumeratorName.payment_method" /></p>
    </qor-gallery-example>

    <qor-gallery-example heading="Addresses: in the register, abroad">
      <p><qor-full-address-value [value]="registered" /></p>
      <p><qor-full-address-value alignment="right" [value]="abroad" /></p>
    </qor-gallery-example>

    <qor-gallery-example heading="Places: of the club, a meeting, a text">
      <p><qor-real-place-value [value]="{ id: 1, name: 'Main pitch' }" /></p>
      <p><qor-real-place-value [value]="{ name: 'Zoom https://zoom.us/j/1 code 42' }" /></p>
      <p><qor-real-place-value [value]="{ name: 'Behind the old mill' }" /></p>
    </qor-gallery-example>
  `,
})
export class EnumeratorsAndPlacesPage {
  protected readonly EnumeratorName = EnumeratorName;
  protected readonly registered = new FullAddress({
    register_id: '1000',
    street: 'Sokolovská 101/1\nKarlín',
    postal_code: '18600',
    city: 'Praha',
    latitude: 50.09,
    longitude: 14.45,
  });
  protected readonly abroad = new FullAddress({
    country_id: 'at',
    country_name: 'Austria',
    street: 'Praterstraße 1',
    postal_code: '1020',
    city: 'Wien',
  });
}
