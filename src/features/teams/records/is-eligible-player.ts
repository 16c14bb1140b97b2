import { endOfYear, startOfYear } from 'date-fns';
import type { NumberRange } from '@core/values/number-range';

interface Player {
  gender?: string | null;
  birthdate?: Date | null;
}

interface Restrictions {
  gender?: string | null;
  birth_year_range?: NumberRange | null;
}

/** Whether a team that restricts its roster takes the player. */
export function isEligiblePlayer(player: Player, team: Restrictions): boolean {
  if (team.gender && player.gender !== team.gender) return false;
  return isBornWithin(team.birth_year_range, player.birthdate);
}

function isBornWithin(years: NumberRange | null | undefined, birthdate: Date | null | undefined): boolean {
  const { from, to } = years ?? {};
  if (!from && !to) return true;
  if (!birthdate) return false;
  return (!from || birthdate >= startOfYear(dayOf(from))) && (!to || birthdate <= endOfYear(dayOf(to)));
}

const dayOf = (year: number): Date => new Date(year, 0);
