import { NumberRange } from '@core/values/number-range';
import { DynamicFormsDynamicArrayOptions } from './dynamic-forms-dynamic-array-options';

describe('DynamicFormsDynamicArrayOptions', () => {
  it('lets items come and go within the limits', () => {
    const options = new DynamicFormsDynamicArrayOptions();
    const state = () => [options.canAdd(), options.canRemove()];
    options.setItemsRangeLimit(new NumberRange({ from: 1, to: 2 }));
    expect(state()).toEqual([undefined, undefined]);
    options.toggleRemoveControlState('a', false);
    expect(state()).toEqual([true, false]);
    options.toggleRemoveControlState('b', false);
    options.toggleRemoveControlState('b', false);
    expect(state()).toEqual([false, true]);
    options.toggleRemoveControlState('a', true);
    expect(state()).toEqual([true, false]);
    options.setItemsRangeLimit(null);
    expect(state()).toEqual([true, true]);
  });
});
