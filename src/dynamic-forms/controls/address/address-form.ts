import { FormControl, FormGroup } from '@angular/forms';
import type { Country } from '@core/i18n/records/country';
import { FullAddress } from '@core/records/full-address';
import type { RegisterAddress } from '@core/records/register-address';
import {
  type InitialValueIdentifier,
  asInitialValueIdentifier,
} from '@forms/controls/fulltext-select/initial-value-identifier';

/** The fields of an address. Those that are disabled have no say in it. */
export function createAddressForm() {
  return new FormGroup({
    country_id: new FormControl<string | null>(null),
    country: new FormControl<Country | InitialValueIdentifier | null>(null),
    register_id: new FormControl<string | null>(null),
    register_address: new FormControl<RegisterAddress | InitialValueIdentifier | null>(null),
    city: new FormControl<string | null>(null),
    postal_code: new FormControl<string | null>(null),
    street: new FormControl<string | null>(null),
    use_manual_address: new FormControl(true),
    latitude: new FormControl<number | null>({ value: null, disabled: true }),
    longitude: new FormControl<number | null>({ value: null, disabled: true }),
  });
}

export type AddressForm = ReturnType<typeof createAddressForm>;

/** Country and entry in the register are known by their ids; their controls find the records. */
export function showAddress(form: AddressForm, address: FullAddress): void {
  const { country_id, register_id, city, postal_code, street, latitude, longitude } = address;
  form.reset(
    {
      country_id,
      country: asInitialValueIdentifier(country_id),
      register_id,
      register_address: asInitialValueIdentifier(register_id),
      city,
      postal_code,
      street,
      use_manual_address: !register_id,
      latitude,
      longitude,
    },
    { emitEvent: false },
  );
}

export function copyRegisterAddress(form: AddressForm, address: RegisterAddress | null): void {
  form.patchValue({
    register_id: address?.id ?? null,
    latitude: address?.latitude ? Number(address.latitude) : null,
    longitude: address?.longitude ? Number(address.longitude) : null,
    ...(address && { city: address.city, postal_code: address.postal_code, street: address.formatAddress() }),
  });
}

/** An entry of the register says it all. Without one, what can be read in the fields counts, disabled or not. */
export function readAddress(form: AddressForm, withPosition: boolean): FullAddress {
  const { city, postal_code, street, latitude, longitude } = form.getRawValue();
  const { country_id, register_id } = form.value;
  return new FullAddress({
    country_id,
    ...(register_id ? { register_id } : { city, postal_code, street }),
    ...(withPosition && { latitude, longitude }),
  });
}
