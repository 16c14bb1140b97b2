import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withSearch } from '@core/query/data-grid-modifiers';
import { applyValuePolicies, coerceRequestOptions } from './request-options';
import { of } from 'rxjs';

describe('request options', () => {
  const options = createDataGridOptions(withSearch('U12'));

  it.each([
    [undefined, { params: undefined, headers: {} }],
    [options, { params: { search: 'U12' }, headers: {} }],
    [
      { options, ignoreInterceptors: ['X-Skip-Any'] },
      { params: { search: 'U12' }, headers: { 'X-Skip-Any': 'X-Skip-Any' } },
    ],
  ])('become HTTP options', (requestOptions, httpOptions) => {
    expect(coerceRequestOptions(requestOptions).httpOptions).toEqual(httpOptions);
  });

  it('let a policy refuse a value', () => {
    const heard: unknown[] = [];
    const policies = [
      (value: unknown) => heard.push(value),
      () => {
        throw new Error('Not yours');
      },
    ];
    of(1)
      .pipe(applyValuePolicies(policies))
      .subscribe({ next: (value) => heard.push(value), error: ({ message }) => heard.push(message) });
    expect(heard).toEqual([1, 'Not yours']);
  });
});
