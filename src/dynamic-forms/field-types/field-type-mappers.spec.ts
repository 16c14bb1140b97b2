import { FormControl } from '@angular/forms';
import { DynamicFormSubmitMethod } from '../api/dynamic-form-submit-method';
import { DynamicFormFieldItem } from '../records/dynamic-form-field-item';
import { createDynamicControlDescription } from './dynamic-control-description';
import { fieldTypeMappers } from './field-type-mappers';

const { create, update } = DynamicFormSubmitMethod;

function describeField(type: number, settings: object = {}, raw: unknown = null, submitMethod = update) {
  const field = new DynamicFormFieldItem({
    name: 'x',
    type,
    disabled_type: 0,
    options: {},
    value: { raw },
    ...settings,
  });
  const context = { field, submitMethod };
  const mapper = fieldTypeMappers[type];
  if (!mapper) throw new Error(`No control for ${type}`);
  return createDynamicControlDescription(context, mapper(context));
}

describe('fieldTypeMappers', () => {
  it.each([
    ['a text that is too long', 0, { options: { min_length: 0, max_length: 3 } }, 'abcd', ['maxlength']],
    ['a pattern anywhere in the text', 0, { options: { regex: '\\d' } }, 'ab1', []],
    ['a number below 0', 2, { options: { min_int: 0 } }, -1, []],
    ['a number above the maximum', 2, { options: { max_int: 9 } }, 10, ['max']],
    ['a needed switch that is off', 3, { is_required: true, options: { toggle_switch: true } }, false, []],
    ['a switch that has to be on', 3, { is_required: true, options: { return_true: true } }, false, ['required']],
    ['a missing answer that isn’t needed', 3, { options: { return_true: true } }, null, []],
    ['a word as an address', 10, {}, 'ann', ['incorrectEmail']],
    ['a day before the first one', 7, { options: { min_datetime: '2026-05-02' } }, new Date(2026, 4, 1), ['minDate']],
    ['a limit that can’t be read', 7, { options: { max_datetime: 'soon' } }, new Date(2026, 4, 1), []],
    ['one long id', 5, { options: { select_options_type: 1, select_options: [], max_values: 2 } }, 'abc', []],
    [
      'three of at most two values',
      5,
      { is_multivalued: true, options: { select_options_type: 1, select_options: [], max_values: 2 } },
      ['a', 'b', 'c'],
      ['maxlength'],
    ],
  ])('judges %s', (_, type, settings, value, errors) => {
    const control = new FormControl(value, [...(describeField(type, settings).validators ?? [])]);
    expect(Object.keys(control.errors ?? {})).toEqual(errors);
  });

  const cz = { country_id: 'cz', city: 'Brno', postal_code: null, register_id: null, street: null };
  const defaultCz = { options: { register_address_default_country_id: 'cz' } };
  const day = { from: '2026-05-01', to: null };
  it.each([
    [2, {}, 12, 12],
    [2, {}, '', ''],
    [9, {}, '12.50', 12.5],
    [9, {}, 'on request', 'on request'],
    [7, {}, '2026-05-09', '2026-05-09'],
    [7, { options: { has_time: true } }, '2026-05-09 18:30:00', '2026-05-09 18:30:00'],
    [7, {}, 'once', null],
    [20, { options: { type: 4 } }, day, day],
    [20, { options: { type: 4 } }, null, { from: null, to: null }],
    [17, { options: { default_dial_code: '44' } }, '(+420)123456789', '(+420)123456789'],
    [17, { options: { default_dial_code: '44' } }, '7700900123', '(+44)7700900123'],
    [17, {}, '7700900123', '7700900123'],
    [13, defaultCz, cz, cz],
    [13, defaultCz, null, null],
    [13, defaultCz, { country_id: 'cz' }, { ...cz, city: null }],
    [13, {}, null, null],
  ])('writes and sends type %i with %j', (type, settings, raw, sent) => {
    const { state, valueModifiers } = describeField(type, settings, raw);
    expect(valueModifiers?.beforeFormSubmit(state.value)).toEqual(sent);
  });

  it('proposes values for new records only', () => {
    const value = { raw: null, default: 'Ann' };
    expect(describeField(0, { value }, null, create).state.value).toBe('Ann');
    expect(describeField(0, { value }, null, update).state.value).toBeNull();
  });

  it('lets the day of a minimum be chosen, whatever its hour', () => {
    const limits = { min_datetime: '2026-05-10 18:00:00', max_datetime: '2026-05-12' };
    const isDisabled = (options: object, date: number): boolean => {
      const { disabledDate } = describeField(7, { options }).componentConfiguration.componentStaticInputs ?? {};
      return (disabledDate as (day: Date) => boolean)(new Date(2026, 4, date));
    };
    expect([9, 10, 12, 13].map((date) => isDisabled({ ...limits, has_time: true }, date))).toEqual([
      true,
      false,
      false,
      true,
    ]);
    expect(isDisabled(limits, 10)).toBe(true);
  });

  it.each([
    [5, { options: { select_options_type: 9 } }],
    [5, { options: { select_options_type: 1 } }],
    [19, { options: { action_type: 'dance' } }],
    [0, { options: { regex: '(' } }],
  ])('has no control for type %i with %j', (type, settings) => {
    expect(() => describeField(type, settings)).toThrow();
  });
});
