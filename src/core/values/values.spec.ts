import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { isAtomText } from './colored-text';
import { BoardAuthor } from './board-author';
import { DateTimeRange } from './date-time-range';
import { isFeatureEnabled, isFeatureRequired } from './feature-relevancy';
import { Money } from './money';
import { NullableDateRange } from './nullable-date-range';
import { NullableDateTimeRange } from './nullable-date-time-range';
import { NumberRange } from './number-range';
import { User } from './user';
import { valuesEqual } from './values-equal';

describe('ranges', () => {
  it.each([
    ['2024-03-01 08:00:00', '2024-03-01 20:00:00', true, true],
    ['2024-03-01 23:00:00', '2024-03-02 01:00:00', true, false],
    ['2024-03-01 23:00:00', null, false, false],
  ])('from %s to %s', (from, to, isCompleteRange, isSingleDay) => {
    expect(new NullableDateTimeRange({ from, to })).toMatchObject({ isEmpty: false, isCompleteRange, isSingleDay });
  });

  it('without bounds are sent as their kind asks', () => {
    expect(NullableDateRange.createEmpty().isEmpty).toBe(true);
    expect(NullableDateRange.createEmpty().inCreateFormat).toEqual({ from: null, to: null });
    expect(new DateTimeRange({}).inCreateFormat).toEqual({});
    expect(new DateTimeRange({ to: null }).inCreateFormat).toEqual({ to: null });
    expect(() => DateTimeRange.createEmpty()).toThrow('DateTimeRange::createEmpty is not implemented');
  });

  it('of numbers lack a bound of 0', () => {
    expect(new NumberRange({ from: 0, to: 10 }).isNotEmpty).toBe(false);
    expect(new NumberRange({ from: 1, to: 10 }).isNotEmpty).toBe(true);
  });
});

describe('Money', () => {
  it('is sent as its number', () => {
    class Payment extends BaseEntity {
      @FieldInCreateFormat() @Field(Money) amount?: Money;
    }
    const payment = new Payment({ amount: { value: '12.5', formatted: '12.50', currency_id: 'CZK' } });
    expect(payment.inCreateFormat).toEqual({ amount: 12.5 });
  });
});

describe('people', () => {
  it.each([
    ['Ann Lee', 'AL'],
    ['Cher', 'C'],
    ['Ann Mary Lee', 'AL'],
    [undefined, ''],
  ])('%s has the initials %s', (member_name, initials) =>
    expect(new BoardAuthor({ member_name }).memberInitials).toBe(initials),
  );

  it.each([
    [8, 'manager', true],
    [1, 'member', false],
    [3, 'member', false],
  ])('an author of type %i is called %s', (type, name, isManager) => {
    const author = new BoardAuthor({ type });
    expect(author.typeText).toBe(`modules.users/board_author_types.labels.${name}.val`);
    expect(author.isManager).toBe(isManager);
  });

  it.each([
    [{ first_name: 'Ann' }, 'Ann'],
    [{ first_name: 'Ann', last_name: 'Lee' }, 'Lee Ann'],
  ])('%j has a full name', (data, name) => expect(new User(data).full_name).toBe(name));
});

describe('comparisons', () => {
  const five = { value: 5, equals: (other: { value: number }) => other.value === 5 };

  it.each([
    [new Date(5), new Date(5), true],
    [[new Date(5), [1]], [new Date(5), [1]], true],
    [[1, 2], [1], false],
    [five, { ...five }, true],
    [{}, {}, false],
    [Number.NaN, null, false],
  ])('valuesEqual %#', (a, b, areEqual) => expect(valuesEqual(a, b)).toBe(areEqual));

  it.each([
    [{ text: 'a', atomType: 'success' }, true],
    [{ text: 'a', atomType: 'pink' }, false],
    [{ text: 1, atomType: 'success' }, false],
    [null, false],
  ])('%j is coloured text: %s', (value, isText) => expect(isAtomText(value)).toBe(isText));

  it.each([
    [0, false, false],
    [1, true, true],
    [2, true, false],
    [undefined, false, false],
  ])('a feature of relevancy %s', (relevancy, isEnabled, isRequired) => {
    expect(isFeatureEnabled(relevancy)).toBe(isEnabled);
    expect(isFeatureRequired(relevancy)).toBe(isRequired);
  });
});
