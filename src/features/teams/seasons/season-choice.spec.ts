import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { Season } from '../records/season';
import { AdditionalSeasonChoice } from './additional-season-choice';
import { type SeasonChoice, seasonFilterModifier, toSeasonIdFilterValue } from './season-choice';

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
