/*
 * Lets the user pick a country and keeps the whole record as the form value. The base class loads
 * the records; this class names the columns to ask for and turns each record into an option.
 */
import { Component } from '@angular/core';
import { InternationalizationApiModule } from '@core/i18n/api/internationalization-api.module';
import type { Country } from '@core/i18n/records/country';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { BaseCountryControlComponent } from './base-country-control.component';
import { queryCountries } from './country-queries';

/**
 * The record itself becomes the value, so a form that reads another field of the country needs its
 * column here.
 */
const COLUMNS = ['id', 'name', 'has_address_register', 'has_birthnumber_validator', 'currency_id', 'language_id'];

/** A country, as a whole record. */
@Component({
  selector: 'qor-country-control',
  imports: [InternationalizationApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(CountryControlComponent)],
})
export class CountryControlComponent extends BaseCountryControlComponent<Country> {
  override getInitialDataGridOptions() {
    return queryCountries(COLUMNS);
  }

  override mapItemToOption(country: Country): SelectControlOption<Country> {
    // A country without a name gets an empty label, since the label must be a string.
    return { value: country, label: country.name ?? '' };
  }

  /**
   * Two requests give two objects for the same country, so the id identifies a value where the
   * reference can't.
   */
  override getValueIdentifier({ id }: Country): string {
    return id;
  }
}
