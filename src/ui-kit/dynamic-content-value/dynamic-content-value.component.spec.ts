import { Component, ErrorHandler, InjectionToken, NgModule, inject, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import type { DynamicContentValueComponentMapping } from '@kit/dynamic-content/dynamic-content-value-component-mapping';
import { DYNAMIC_CONTENT_VALUE_COMPONENTS } from '@kit/dynamic-content/dynamic-content-value-components.token';
import type { DynamicContentValueItem } from '@kit/dynamic-content/dynamic-content-value-item';
import { DynamicContentValuesComponent } from '@kit/dynamic-content-values/dynamic-content-values.component';
import { TextValueComponent } from '@kit/text-value/text-value.component';
import { DynamicContentValueComponent } from './dynamic-content-value.component';

const UNIT = new InjectionToken<string>('UNIT');

@NgModule({ providers: [{ provide: UNIT, useValue: 'kg' }] })
class WeightModule {}

@Component({ template: `{{ value() }} {{ unit }} {{ precision() }}` })
class WeightComponent {
  readonly value = input<unknown>();
  readonly precision = input<string>();
  protected readonly unit = inject(UNIT);
}

const MAPPINGS: DynamicContentValueComponentMapping[] = [
  { pattern: 'String', component: { component: TextValueComponent }, displayValueBehaviour: 'useIfAvailable' },
  {
    pattern: /^Weight<(?<PRECISION>\w+)>$/,
    component: () => Promise.resolve({ component: WeightComponent, module: WeightModule }),
    regexMatchingGroupsToComponentParams: [
      {
        matchingGroupName: 'PRECISION',
        componentInputName: 'precision',
        componentInputValueFactory: (text) => text.toUpperCase(),
      },
    ],
    valueFactory: (value) => (value as { amount: number } | null)?.amount ?? null,
    displayValueBehaviour: 'useNever',
  },
  {
    pattern: 'Broken',
    component: () => Promise.reject(new Error('offline')),
    displayValueBehaviour: 'useNever',
  },
];

@Component({
  imports: [DynamicContentValueComponent, DynamicContentValuesComponent],
  template: `
    <qor-dynamic-content-values>
      @for (item of items(); track $index) {
        <p><qor-dynamic-content-value [item]="item" /></p>
      }
    </qor-dynamic-content-values>
  `,
})
class HostComponent {
  readonly items = signal<readonly DynamicContentValueItem[]>([]);
}

describe('DynamicContentValueComponent', () => {
  const handleError = vi.fn();

  async function show(...items: DynamicContentValueItem[]) {
    const fixture = TestBed.createComponent(HostComponent);
    const read = (): (string | undefined)[] =>
      [...(fixture.nativeElement as HTMLElement).querySelectorAll('p')].map((line) =>
        line.textContent.replace(/\s+/g, ' ').trim(),
      );
    const change = async (...next: DynamicContentValueItem[]): Promise<void> => {
      fixture.componentInstance.items.set(next);
      await fixture.whenStable();
    };
    await change(...items);
    return { read, change, fixture };
  }

  beforeEach(() => {
    handleError.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting({ 'shared/labels.not_set.val': 'not set' }),
        { provide: DYNAMIC_CONTENT_VALUE_COMPONENTS, useValue: MAPPINGS },
        { provide: ErrorHandler, useValue: { handleError } },
      ],
    });
  });

  it.each<[string, DynamicContentValueItem, string]>([
    ['a text', { dataTypeName: 'String', value: 'Boots' }, 'Boots'],
    ['the gateway’s own text of a value', { dataTypeName: 'String', value: 7, displayValue: 'Seven' }, 'Seven'],
    ['zero', { dataTypeName: 'String', value: 0 }, '0'],
    ['a missing value', { dataTypeName: 'String', value: null }, 'not set'],
    ['a value that its factory finds empty', { dataTypeName: 'Weight<g>', value: null }, 'not set'],
    ['a lazy renderer with its services', { dataTypeName: 'Weight<g>', value: { amount: 3 } }, '3 kg G'],
    ['a list', { dataTypeName: 'Weight<g>[]', value: [{ amount: 1 }, { amount: 2 }] }, '1 kg G, 2 kg G'],
    ['an empty list', { dataTypeName: 'String[]', value: [] }, 'not set'],
    ['no list at all', { dataTypeName: 'String[]', value: null }, ''],
    ['a list of anything', { dataTypeName: 'Array', value: [1, 'two', { three: 3 }] }, '1, two,'],
    ['an unknown type', { dataTypeName: 'Foo', value: 5 }, '5'],
    ['a record of an unknown type', { dataTypeName: 'Foo', value: { a: 1 } }, ''],
    ['a record of an unknown type with a text', { dataTypeName: 'Foo', value: { a: 1 }, displayValue: 'Bar' }, 'Bar'],
  ])('shows %s', async (_, item, text) => {
    expect((await show(item)).read()).toEqual([text]);
  });

  it('reports an unknown type once a page', async () => {
    const { read } = await show({ dataTypeName: 'Foo', value: 1 }, { dataTypeName: 'Foo[]', value: [2] });

    expect(read()).toEqual(['1', '2']);
    expect(handleError).toHaveBeenCalledOnce();
    expect(handleError.mock.lastCall?.[0]).toMatchObject({
      message: '[DDG]: Missing component mapping for type "Foo", using fallback value instead.',
    });
  });

  it('keeps the renderer of a place and gives it the new value', async () => {
    const { read, change, fixture } = await show({ dataTypeName: 'Weight<g>', value: { amount: 1 } });
    const renderer = (fixture.nativeElement as HTMLElement).querySelector('p ng-component');

    await change({ dataTypeName: 'Weight<g>', value: { amount: 2 } });

    expect(read()).toEqual(['2 kg G']);
    expect((fixture.nativeElement as HTMLElement).querySelector('p ng-component')).toBe(renderer);
    expect(handleError).not.toHaveBeenCalled();
  });

  it('reports a place that changes its type', async () => {
    const { read, change } = await show({ dataTypeName: 'Weight<g>', value: { amount: 1 } });

    await change({ dataTypeName: 'String', value: 'Boots' });

    expect(read()).toEqual(['Boots kg G']);
    expect(handleError).toHaveBeenCalledOnce();
  });

  it('leaves a value empty whose renderer cannot be loaded', async () => {
    expect((await show({ dataTypeName: 'Broken', value: 1 }, { dataTypeName: 'String', value: 'a' })).read()).toEqual([
      '',
      'a',
    ]);
    expect(handleError).toHaveBeenCalledWith(new Error('offline'));
  });
});
