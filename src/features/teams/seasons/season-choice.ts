import { type DataGridModifier, noModifier, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { Season } from '../records/season';
import { AdditionalSeasonChoice } from './additional-season-choice';

/** A season's id or record, or one of the additional choices; nothing and 0 mean that nothing is chosen. */
export type SeasonChoice = number | Season | AdditionalSeasonChoice | null | undefined;

/** How the gateway names the choice; null stands for "without a season". */
export function toSeasonIdFilterValue(choice: SeasonChoice): number | string | null | undefined {
  if (choice === AdditionalSeasonChoice.noSeason) return null;
  if (choice === AdditionalSeasonChoice.allActiveSeasons) return 'all_active';
  return choice instanceof Season ? choice.id : choice;
}

/** Narrows a list to a season; an empty choice leaves it whole. */
export function seasonFilterModifier(choice: SeasonChoice): DataGridModifier {
  return choice ? withFilter('season_id', FilterOperator.EQUAL, toSeasonIdFilterValue(choice)) : noModifier;
}

/** The same for callers that hold plain values. */
export function seasonValueFilterModifier(
  choice: number | AdditionalSeasonChoice | null | undefined,
): DataGridModifier {
  return seasonFilterModifier(choice);
}

/** Some seasons and "no season" can't be asked for at once: of several choices what was ticked last counts. */
export function withoutContradiction<T>(chosen: readonly T[], before: readonly unknown[]): T[] {
  const isNoSeason = (one: unknown): boolean => one === AdditionalSeasonChoice.noSeason;
  if (!chosen.some(isNoSeason) || chosen.every(isNoSeason)) return [...chosen];
  return chosen.filter((one) => isNoSeason(one) !== before.some(isNoSeason));
}
