import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import type { Season } from '../records/season';
import type { SeasonGroup } from '../records/season-group';
import { AdditionalSeasonChoice } from './additional-season-choice';

const { allActiveSeasons, noSeason } = AdditionalSeasonChoice;

export interface SeasonTexts {
  allActiveSeasons: string;
  noSeason: string;
  active: string;
}

export interface OfferedChoices {
  isNoSeasonAvailable: boolean;
  isAllActiveSeasonsOptionAvailable: boolean;
}

/** Beside a single group nothing else can be chosen. */
export function toGroupOptions(
  groups: readonly SeasonGroup[],
  { isNoSeasonAvailable, isAllActiveSeasonsOptionAvailable }: OfferedChoices,
  texts: SeasonTexts,
): SelectControlOption[] {
  const options = groups.map(({ id, name }): SelectControlOption => ({ value: id, label: name }));
  if (groups.length < 2) return options;
  return [
    ...(isAllActiveSeasonsOptionAvailable ? [{ value: allActiveSeasons, label: texts.allActiveSeasons }] : []),
    ...(isNoSeasonAvailable ? [{ value: noSeason, label: texts.noSeason }] : []),
    ...options,
  ];
}

/** The seasons of a group, or all of them. */
export function toSeasonOptions(
  seasons: readonly Season[],
  groupId: unknown,
  texts: SeasonTexts,
): SelectControlOption[] {
  return seasons
    .filter(({ season_group_id }) => typeof groupId !== 'number' || season_group_id === groupId)
    .map(({ id, name, is_active }) => ({ value: id, label: is_active ? `${name} (${texts.active})` : name }));
}
