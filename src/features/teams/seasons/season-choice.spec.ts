import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { Season } from '../records/season';
import { AdditionalSeasonChoice } from './additional-season-choice';
import { type SeasonChoice, seasonFilterModifier, toSeasonIdFilterValue, withoutContradiction } from './season-choice';

describe('toSeasonIdFilterValue', () => {
  it.each<[SeasonChoice, unknown]>([
    [AdditionalSeasonChoice.noSeason, null],
    [AdditionalSeasonChoice.allActiveSeasons, 'all_active'],
    [12, 12],
    [new Season({ id: 12 }), 12],
  ])('names %s', (choice, value) => expect(toSeasonIdFilterValue(choice)).toBe(value));
});

describe('seasonFilterModifier', () => {
  const filtersOf = (choice: SeasonChoice) => createDataGridOptions(seasonFilterModifier(choice)).filter.getInJSON();

  it('asks for teams without a season, and for everything when nothing is chosen', () => {
    expect(filtersOf(AdditionalSeasonChoice.noSeason)).toEqual([{ f: ['season_id'], o: 'eq', v: null }]);
    for (const nothing of [undefined, null, 0]) expect(filtersOf(nothing)).toEqual([]);
  });
});

describe('withoutContradiction', () => {
  const { noSeason } = AdditionalSeasonChoice;
  it.each([
    ['some seasons', [1, 2], [1], [1, 2]],
    ['no season, ticked last', [noSeason, 1], [1], [noSeason]],
    ['a season, ticked after "no season"', [noSeason, 1], [noSeason], [1]],
    ['nothing any more', [], [noSeason], []],
  ])('keeps %s', (_, chosen, before, kept) => expect(withoutContradiction(chosen, before)).toEqual(kept));
});
