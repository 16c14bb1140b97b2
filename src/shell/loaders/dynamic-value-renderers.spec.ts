import type { DynamicComponentData } from '@kit/dynamic-content/dynamic-component-data';
import { getValueDependentComponentParams } from '@kit/dynamic-content/get-value-dependent-component-params';
import { getValueIndependentComponentParams } from '@kit/dynamic-content/get-value-independent-component-params';
import { dynamicValueRenderers } from './dynamic-value-renderers';

async function render(dataTypeName: string, value?: unknown, displayValue?: unknown) {
  const mapping = dynamicValueRenderers.find(({ pattern }) =>
    typeof pattern === 'string' ? pattern === dataTypeName : pattern.test(dataTypeName),
  );
  if (!mapping) return undefined;
  const { component } = mapping;
  const data: DynamicComponentData = typeof component === 'function' ? await component() : component;
  const inputs = {
    ...getValueIndependentComponentParams(dataTypeName, mapping, expect.unreachable),
    ...getValueDependentComponentParams({ value, displayValue }, mapping),
  };
  return [data.component.name.replace(/^_|(Value)?Component$/g, ''), inputs];
}

describe('dynamicValueRenderers', () => {
  it.each([
    ['String', 'Boots', undefined, ['Text', { value: 'Boots' }]],
    ['ID<Int>', 7, undefined, ['Text', { value: 7 }]],
    ['Interval', 7, undefined, ['Number', { value: 7 }]],
    ['BigFloat', 7.5, undefined, ['Number', { value: 7.5 }]],
    ['Decimal', { value: 7.5, formatted: '7.50' }, undefined, ['Number', { value: 7.5 }]],
    ['Decimal', 4.5, undefined, ['Number', { value: 4.5 }]],
    ['Decimal', null, undefined, ['Number', { value: null }]],
    ['MonetaryAmount', { value: 7.5, currency_id: 'EUR' }, undefined, ['Amount', { value: 7.5, currency: 'EUR' }]],
    ['Email', 'a@b.example', undefined, ['ExternalLink', { linkType: 'email', value: 'a@b.example' }]],
    [
      'PhoneNumber',
      { dial_code: '420', phone_number: '601234567' },
      'Max',
      ['ExternalLink', { linkType: 'phone', value: '+420601234567', displayValue: 'Max' }],
    ],
    ['PhoneNumber', '601 234', undefined, ['ExternalLink', { linkType: 'phone', value: '601 234' }]],
    [
      'Ref<15>',
      { id: 3, name: 'a.pdf' },
      'Consent',
      ['File', { value: { name: 'Consent', filename: 'a.pdf', file_id: 3 } }],
    ],
    ['Ref<15>', null, undefined, ['File', { value: null }]],
    ['Ref<27>', { id: 3 }, undefined, ['ObjectReference', { value: { id: 3 } }]],
    ['Ref<x>', {}, undefined, undefined],
    [
      'BirthInfo',
      { age: 12, birth_date: '2015-03-02' },
      undefined,
      ['BirthInfo', { value: { age: 12, birthdate: new Date(2015, 2, 2) } }],
    ],
    ['CovidInfectivity', 1, { status: 'Vaccinated' }, ['Text', { value: 'Vaccinated' }]],
    ['CovidInfectivity', 1, null, ['Text', { value: null }]],
    [
      'Multilingual<String>',
      { en: 'Fee' },
      undefined,
      ['Replicated', { dataTypeName: 'String', value: { en: 'Fee' } }],
    ],
  ])('draws %s %j with the text %j', async (dataTypeName, value, displayValue, expected) => {
    const drawn = await render(dataTypeName, value, displayValue);

    if (expected) expect(drawn).toMatchObject(expected);
    else expect(drawn).toBeUndefined();
  });
});
