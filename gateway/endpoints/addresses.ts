import { listed } from '../core/lists.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { countries, describeCountry } from '../data/countries.ts';
import { registerAddresses } from '../data/register-addresses.ts';

export const routes: RouteTable = {
  /** Also for somebody who fills in the registration form. */
  'GET addresses/{country}': anyone((context) => {
    const country = describeCountry(context.record(countries, context.params.country), context.language);
    const addresses = country.has_address_register ? context.records(registerAddresses).all() : [];
    return listed(context, addresses, { search: ['street', 'house_number', 'city_part', 'city', 'postal_code'] });
  }),
};
