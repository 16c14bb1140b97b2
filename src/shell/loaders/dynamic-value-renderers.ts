import { FilesApiModule } from '@core/files/api/files-api.module';
import { AttachedFile } from '@core/files/records/attached-file';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { castToDate } from '@core/lib/cast-to-date';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { FullAddress } from '@core/records/full-address';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { isHealthCheckupExpiringSoon } from '@features/members/records/is-health-checkup-expiring-soon';
import { PersonalDataCheck } from '@features/members/records/personal-data-check';
import { formatDialCode } from '@forms/validation/format-dial-code';
import { BooleanValueComponent } from '@kit/boolean-value/boolean-value.component';
import { DateValueComponent } from '@kit/date-value/date-value.component';
import type { DynamicContentValueComponentMapping } from '@kit/dynamic-content/dynamic-content-value-component-mapping';
import { NumberValueComponent } from '@kit/number-value/number-value.component';
import { TextValueComponent } from '@kit/text-value/text-value.component';

const externalLink = () =>
  import('@kit/external-link-value/external-link-value.component').then((m) => ({
    component: m.ExternalLinkValueComponent,
  }));

/** How the app shows a value whose type the gateway names. The first entry whose pattern fits is taken. */
export const dynamicValueRenderers: readonly DynamicContentValueComponentMapping[] = [
  { pattern: 'String', component: { component: TextValueComponent }, displayValueBehaviour: 'useIfAvailable' },
  {
    // Cleaning rich text takes much code, which the first page doesn't need.
    pattern: 'Html',
    component: () =>
      import('@kit/safe-html-value/safe-html-value.component').then((m) => ({ component: m.SafeHtmlValueComponent })),
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'Date',
    component: { component: DateValueComponent },
    componentStaticInputs: { format: FancyDateFormat.systemDate },
    valueFactory: toDate,
    displayValueBehaviour: 'useIfAvailable',
  },
  {
    pattern: 'DateTime',
    component: { component: DateValueComponent },
    componentStaticInputs: { format: FancyDateFormat.systemDateTime },
    valueFactory: toDate,
    displayValueBehaviour: 'useIfAvailable',
  },
  {
    pattern: 'Range<DateTime>',
    component: () =>
      import('@kit/datetime-range-value/datetime-range-value.component').then((m) => ({
        component: m.DatetimeRangeValueComponent,
      })),
    valueFactory: (value) => (value ? new NullableDateTimeRange(value) : null),
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'Url',
    component: externalLink,
    componentStaticInputs: { linkType: 'link' },
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'FullAddress',
    component: () =>
      import('@kit/full-address-value/full-address-value.component').then((m) => ({
        component: m.FullAddressValueComponent,
      })),
    valueFactory: (value) => (value ? new FullAddress(value) : null),
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'Email',
    component: externalLink,
    componentStaticInputs: { linkType: 'email' },
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'PhoneNumber',
    component: externalLink,
    componentStaticInputs: { linkType: 'phone' },
    valueFactory: toPhoneNumber,
    additionalValueDependentComponentInputs: { displayValue: (_, displayValue) => displayValue },
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'Decimal',
    component: { component: NumberValueComponent },
    // Tables have it with its text, forms as the bare number.
    valueFactory: (value) => (isPlainRecord(value) ? (value['value'] ?? null) : (value ?? null)),
    displayValueBehaviour: 'useIfAvailable',
  },
  {
    pattern: 'MonetaryAmount',
    component: () =>
      import('@features/payments/amounts/amount-value.component').then((m) => ({ component: m.AmountValueComponent })),
    valueFactory: (value) => (isPlainRecord(value) ? (value['value'] ?? null) : null),
    additionalValueDependentComponentInputs: {
      currency: (value) => (isPlainRecord(value) ? (value['currency_id'] ?? null) : null),
    },
    displayValueBehaviour: 'useIfAvailable',
  },
  // Whatever begins with Int or ends with Float: "Integer" and "BigFloat" are numbers too.
  { pattern: /^Int|Float$/, component: { component: NumberValueComponent }, displayValueBehaviour: 'useIfAvailable' },
  { pattern: 'Bool', component: { component: BooleanValueComponent }, displayValueBehaviour: 'useIfAvailable' },
  { pattern: /^ID<\w+>$/, component: { component: TextValueComponent }, displayValueBehaviour: 'useIfAvailable' },
  {
    pattern: 'Ref<15>',
    component: () =>
      import('@kit/file-value/file-value.component').then((m) => ({
        component: m.FileValueComponent,
        module: FilesApiModule,
      })),
    valueFactory: toAttachedFile,
    displayValueBehaviour: 'useNever',
    isMultipleValuesCommaHidden: true,
  },
  {
    pattern: /^Ref<\d+>$/,
    component: () =>
      import('@kit/object-reference-value/object-reference-value.component').then((m) => ({
        component: m.ObjectReferenceValueComponent,
      })),
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: /^Enum<(?<ENUM_TYPE>String|Int),(?<ENUM_NAME>\w+)>$/,
    component: () =>
      import('@features/enumerators/elements/enumerator-value.component').then((m) => ({
        component: m.EnumeratorValueComponent,
      })),
    regexMatchingGroupsToComponentParams: [
      {
        matchingGroupName: 'ENUM_TYPE',
        componentInputName: 'enumeratorType',
        componentInputValueFactory: (type) => (type === 'Int' ? 'number' : 'string'),
      },
      { matchingGroupName: 'ENUM_NAME', componentInputName: 'enumeratorName' },
    ],
    displayValueBehaviour: 'useIfAvailable',
  },
  {
    pattern: 'CovidInfectivity',
    component: { component: TextValueComponent },
    valueFactory: (_, displayValue) => (isPlainRecord(displayValue) ? (displayValue['status'] ?? null) : null),
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: /^Multilingual<(?<DATA_TYPE_NAME>\w+)>$/,
    component: () =>
      import('@kit/replicated-value/replicated-value.component').then((m) => ({
        component: m.ReplicatedValueComponent,
      })),
    regexMatchingGroupsToComponentParams: [{ matchingGroupName: 'DATA_TYPE_NAME', componentInputName: 'dataTypeName' }],
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'RealPlace',
    component: () =>
      import('@features/places/elements/real-place-value.component').then((m) => ({
        component: m.RealPlaceValueComponent,
      })),
    valueFactory: orNull,
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'SignupParticipantStates',
    component: () =>
      import('@kit/signup-participant-states-value/signup-participant-states-value.component').then((m) => ({
        component: m.SignupParticipantStatesValueComponent,
      })),
    valueFactory: orNull,
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'SignupParticipantCapacity',
    component: () =>
      import('@kit/signup-participant-capacity-value/signup-participant-capacity-value.component').then((m) => ({
        component: m.SignupParticipantCapacityValueComponent,
      })),
    valueFactory: orNull,
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'BirthInfo',
    component: () =>
      import('@features/members/badges/birth-info-value.component').then((m) => ({
        component: m.BirthInfoValueComponent,
      })),
    valueFactory: (value) =>
      isPlainRecord(value) ? { age: value['age'], birthdate: toDate(value['birth_date']) } : null,
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'HealthCheckupState',
    component: () =>
      import('@features/members/badges/health-checkup-state-value.component').then((m) => ({
        component: m.HealthCheckupStateValueComponent,
      })),
    valueFactory: (value) => {
      if (!isPlainRecord(value)) return null;
      const valid_to = toDate(value['valid_to']);
      return { ...value, valid_to, is_expiring_soon: isHealthCheckupExpiringSoon(valid_to) };
    },
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'PersonalDataCheckState',
    component: () =>
      import('@features/members/badges/data-check-value.component').then((m) => ({
        component: m.DataCheckValueComponent,
      })),
    valueFactory: (value) => (value ? new PersonalDataCheck(value) : null),
    displayValueBehaviour: 'useNever',
  },
];

function orNull(value: unknown): unknown {
  return value || null;
}

function toDate(value: unknown): Date | null {
  return value ? castToDate(value) : null;
}

function toPhoneNumber(value: unknown): unknown {
  if (!isPlainRecord(value)) return value;
  const { dial_code: dialCode, phone_number: phoneNumber } = value;
  return `${dialCode ? formatDialCode(String(dialCode)) : ''}${String(phoneNumber ?? '')}`;
}

function toAttachedFile(value: unknown, displayValue: unknown): AttachedFile | null {
  if (!isPlainRecord(value)) return null;
  const { id, name } = value;
  return new AttachedFile({ name: displayValue ?? name, filename: name, file_id: id });
}
