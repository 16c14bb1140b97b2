/*
 * Lets the user pick a country but keeps just its id as the form value. Loading comes from the
 * base class, and the option made here pairs the id with the name.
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

/** A country, as its id. */
@Component({
  selector: 'qor-country-id-control',
  imports: [InternationalizationApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(CountryIdControlComponent)],
})
export class CountryIdControlComponent extends BaseCountryControlComponent<string> {
  override getInitialDataGridOptions() {
    // The option is built from these two columns alone; a label that shows more needs its column
    // added here.
    return queryCountries(['id', 'name']);
  }

  /**
   * The value is already a plain string, which compares by content, so this class overrides no
   * identifier method.
   */
  override mapItemToOption({ id, name }: Country): SelectControlOption<string> {
    return { value: id, label: name ?? '' };
  }
}
