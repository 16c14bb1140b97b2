import { DynamicFormChanges } from './dynamic-form-changes';
import type { DynamicFormFieldItem } from './dynamic-form-field-item';
import { DynamicFormFieldValue } from './dynamic-form-field-value';
import { DynamicFormIssue } from './dynamic-form-issue';
import { DynamicFormItem } from './dynamic-form-item';
import type { DynamicFormSubFormItem } from './dynamic-form-sub-form-item';

const readField = (data: object): DynamicFormFieldItem =>
  new DynamicFormItem({ kind: 'field', name: 'size', ...data }).item as DynamicFormFieldItem;

describe('DynamicFormItem', () => {
  it('keeps parts that it doesn’t know as they came', () => {
    for (const data of [{ kind: 'hologram', depth: 3 }, { kind: 'constructor' }, { label: 'No kind' }]) {
      const { kind, item } = new DynamicFormItem(data);
      expect([kind, item.kind]).toEqual(['__unknown__', '__unknown__']);
      expect(item).toHaveProperty('originalItemData', data);
      expect(new DynamicFormItem(new DynamicFormItem(data)).item).toHaveProperty('originalItemData', data);
    }
  });

  it('makes copies that share nothing', () => {
    const value = { raw: 'Boots' };
    const template = new DynamicFormItem({ kind: 'sub_form_item', items: [{ kind: 'field', name: 'bag', value }] });
    const [one, other] = [template, template].map(
      (source) => new DynamicFormItem(source).item as DynamicFormSubFormItem,
    );
    const fieldOf = ({ items = [] }: DynamicFormSubFormItem) => items[0].item as DynamicFormFieldItem;
    Object.assign(fieldOf(one).value ?? {}, { raw: 'Towel' });
    expect(fieldOf(one).value?.raw).toBe('Towel');
    expect(fieldOf(other).value?.raw).toBe('Boots');
  });

  it.each([
    [{}, { isDisabled: true, isValueIgnored: false, isMultilingual: false }],
    [
      { disabled_type: 0, multilingual_type: 0 },
      { isDisabled: false, isValueIgnored: false, isMultilingual: true },
    ],
    [
      { disabled_type: 1, multilingual_type: null },
      { isDisabled: true, isValueIgnored: false, isMultilingual: false },
    ],
    [{ disabled_type: 2 }, { isDisabled: true, isValueIgnored: true, isMultilingual: false }],
    [{ reactivity: { affected_fields: ['.', 'price'] } }, { reactivityAffectedFieldNames: ['size', 'price'] }],
    [{ validation: { depends_on: ['price'] } }, { serverValidatedFieldNames: ['size', 'price'] }],
    [
      { validation: { depends_on: [] }, reactivity: { affected_fields: ['.'] } },
      { serverValidatedFieldNames: undefined, reactivityAffectedFieldNames: ['size'] },
    ],
  ])('reads the field %j', (data, expected) => {
    expect(readField(data)).toMatchObject(expected);
  });

  it.each([
    [{ input: 'typed', raw: 'stored' }, 'typed', 'typed'],
    [{ input: null, raw: '', default: 'new' }, '', ''],
    [{ raw: false, default: true }, false, false],
    [{ raw: null, default: 'new' }, null, 'new'],
    [{}, null, null],
  ])('begins with the right one of %j', (data, forUpdate, forCreate) => {
    const value = new DynamicFormFieldValue(data);
    expect([value.formControlValue(false), value.formControlValue(true)]).toEqual([forUpdate, forCreate]);
  });

  it.each([
    [{ type: 'auth', text: 'Only for staff' }, 'Only for staff'],
    [{ type: 'value', issues: ['too short', 'too old'] }, 'too short, too old'],
    [{ type: 'weather', text: 'Rain' }, undefined],
    [{ type: 'constructor' }, undefined],
  ])('says what the issue %j is about', (data, text) => {
    expect(new DynamicFormIssue(data).text).toBe(text);
  });

  it('reads changes that are no records as none', () => {
    for (const nothing of [null, [], undefined]) {
      const changes = new DynamicFormChanges({ changed_items: nothing, errors: nothing });
      expect([changes.changed_items, changes.errors]).toEqual([{}, undefined]);
    }
  });
});
