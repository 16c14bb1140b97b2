import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { CountryIdControlComponent } from '@forms/controls/country/country-id-control.component';
import { PhoneNumberControlShellComponent } from '@forms/controls/phone/phone-number-control-shell.component';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-country-controls',
  imports: [ControlStatesComponent, CountryIdControlComponent, PhoneNumberControlShellComponent, ReactiveFormsModule],
  template: `
    <qor-gallery-control-states heading="Country" filled="cz">
      <ng-template let-control>
        <qor-country-id-control label="Nationality" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Several countries" [filled]="['cz', 'gb', 'ie']">
      <ng-template let-control>
        <qor-country-id-control
          label="Nationalities"
          mode="multiple"
          placeholder="Any"
          [allowClear]="true"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="A list with a button" [filled]="['cz', 'gb']">
      <ng-template let-control>
        <qor-country-id-control mode="multiple" [buttonRendererOptions]="addCountry" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Phone number" filled="(+420)777 123 456" wrong="">
      <ng-template let-control>
        <qor-phone-number-control label="Phone" autoComplete="tel" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Phone number of one country" filled="(+44)20 7946 0018">
      <ng-template let-control>
        <qor-phone-number-control
          label="Phone"
          helpText="British numbers only."
          [dialCodeRestriction]="44"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class CountryControlsPage {
  protected readonly addCountry = { buttonText: 'Add a country' };
}
