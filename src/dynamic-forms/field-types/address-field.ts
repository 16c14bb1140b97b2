import { deepEqual } from '@core/lib/deep-equal';
import { FullAddress } from '@core/records/full-address';
import { FullAddressControlComponent } from '../controls/address/full-address-control.component';
import { createCommonControlInputs } from './create-common-control-inputs';
import { storedValueOf } from './dynamic-control-description';
import type { FieldControlMapper } from './field-control';
import { createRequiredValidators } from './field-validators';

export const addressDynamicControlMapper: FieldControlMapper = (context) => {
  const { field } = context;
  const defaultCountryId = field.options?.register_address_default_country_id ?? null;
  const stored = storedValueOf(context);
  return {
    componentConfiguration: {
      component: FullAddressControlComponent,
      componentStaticInputs: createCommonControlInputs(field),
    },
    validators: createRequiredValidators(field),
    valueModifiers: {
      beforeWriteValue: (value) => {
        if (value) return new FullAddress(value);
        return defaultCountryId && new FullAddress({ country_id: defaultCountryId });
      },
      beforeFormSubmit: (value) => {
        if (!value) return null;
        const address = new FullAddress(value);
        const isStored = !!stored && deepEqual(address.inCreateFormat, new FullAddress(stored).inCreateFormat);
        // A country that stands there from the start is no address.
        const isEmpty = !address.isNotEmpty && (address.country_id ?? null) === defaultCountryId;
        return isEmpty && !isStored ? null : address.inCreateFormat;
      },
    },
  };
};
