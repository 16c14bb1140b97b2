/*
 * Loads countries for a select, page by page for a query, and offers the configured default
 * country as a list of its own. Both requests carry the quiet request options, and the type of the
 * value is left to the subclasses.
 */
import { Component, inject } from '@angular/core';
import { type Observable, map, of } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { CountriesApiService } from '@core/i18n/api/countries-api.service';
import { INTERNATIONALIZATION_CONFIGURATION } from '@core/i18n/internationalization-configuration.token';
import type { Country } from '@core/i18n/records/country';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';

/** What the controls for countries have in common, whatever their value is. */
@Component({ selector: 'qor-base-country-control', template: '' })
export abstract class BaseCountryControlComponent<V> extends BaseFulltextSelectControl<Country, V> {
  private readonly countries = inject(CountriesApiService);
  /**
   * The configuration is optional; without it the id is undefined and there is no default.
   */
  private readonly defaultCountryId = inject(INTERNATIONALIZATION_CONFIGURATION, { optional: true })?.defaultCountryId;

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<Country>> {
    return this.countries.getAllWithMeta({ ...QUIET_REQUEST, options: query });
  }

  override loadDefaultItems$(): Observable<Country[]> {
    // Answers with a list either way: one country wrapped in an array, or an empty array without
    // any request.
    return this.defaultCountryId
      ? this.countries.getSingle(this.defaultCountryId, QUIET_REQUEST).pipe(map((country) => [country]))
      : of([]);
  }
}
