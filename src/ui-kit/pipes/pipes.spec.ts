import { LOCALE_ID } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { REMOTE_ASSETS_CONFIGURATION } from '@core/environment/remote-assets-configuration.token';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { FormatBasedOnTypePipe } from './format-based-on-type.pipe';
import { IncludesPipe } from './includes.pipe';
import { RemoteAssetPipe } from './remote-asset.pipe';
import { TrimPipe } from './trim.pipe';

class Season {
  constructor(readonly id: number) {}

  equals(other: Season): boolean {
    return other.id === this.id;
  }
}

describe('the small pipes', () => {
  it('write any value as a text', async () => {
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting({ 'shared/labels.boolean.val': '{value, select, true {yes} other {no}}' }),
        FormatBasedOnTypePipe,
      ],
    });
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    const pipe = TestBed.inject(FormatBasedOnTypePipe);
    const date = new Date(2026, 4, 3);
    const texts = [true, false, null, 7, 1234.5].map((value) => pipe.transform(value));
    expect(texts).toEqual(['yes', 'no', null, '7', '1,234.5']);
    expect(pipe.transform(date, 'someday')).toBe(pipe.transform(date));
    expect(warn).toHaveBeenCalledExactlyOnceWith('Using unsupported date format');
    expect(TestBed.inject(LOCALE_ID)).toBe('en');
  });

  it('find a record by its own comparison', () => {
    const { transform } = new IncludesPipe();
    expect(transform([new Season(1), new Season(2)], new Season(2))).toBe(true);
    expect(transform([1, NaN], NaN)).toBe(true);
    expect(transform(null, 1)).toBe(false);
  });

  it('strip a character that is written as in a pattern', () => {
    const { transform } = new TrimPipe();
    expect([transform(' ++420 1+ ', '\\+'), transform(7, '\\+')]).toEqual(['420 1', 7]);
  });

  it.each([
    [undefined, '/images/ball.svg'],
    ['https://assets.example.org/shared/', 'https://assets.example.org/shared/images/ball.svg'],
  ])('find shared pictures below %s', (url, address) => {
    const useValue = url && { url };
    TestBed.configureTestingModule({
      providers: [RemoteAssetPipe, { provide: REMOTE_ASSETS_CONFIGURATION, useValue }],
    });
    expect(TestBed.inject(RemoteAssetPipe).transform('images/ball.svg')).toBe(address);
  });
});
