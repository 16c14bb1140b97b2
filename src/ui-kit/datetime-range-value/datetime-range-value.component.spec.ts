import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { DatetimeRangeValueComponent } from './datetime-range-value.component';

const TEXTS = {
  'shared/labels.from.val': 'From',
  'shared/labels.to.val': 'To',
  'shared/labels.not_set.val': 'not set',
};

describe('DatetimeRangeValueComponent', () => {
  it.each([
    [{ from: '2024-03-01 08:00:00', to: '2024-03-01 20:00:00' }, 'Fr 01/03/2024 08:00 – 20:00'],
    [{ from: '2024-03-01 08:00:00', to: '2024-03-02 20:00:00' }, 'from 01/03/2024 08:00⏎to 02/03/2024 20:00'],
    [{ to: '2024-03-02 20:00:00' }, 'to 02/03/2024 20:00'],
    [{}, 'not set'],
    [null, 'not set'],
  ])('shows %j', async (range, text) => {
    TestBed.configureTestingModule({ providers: [provideI18nTesting(TEXTS)] });
    const fixture = TestBed.createComponent(DatetimeRangeValueComponent);
    fixture.componentRef.setInput('value', range && new NullableDateTimeRange(range));
    await fixture.whenStable();
    const element = fixture.nativeElement as HTMLElement;
    element.querySelector('br')?.replaceWith('⏎');
    expect(element.textContent?.trim().replace(/\s+/g, ' ').replace(/ ?⏎ ?/, '⏎')).toBe(text);
  });
});
