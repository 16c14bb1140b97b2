import type { Club } from './club';
import { ClubType } from './club-type';

export interface ClubTranslationVariables {
  clubType: string;
  clubName: string;
}

/** What every translated text may tell clubs apart by. Texts test for the word "null", so a missing name is that word. */
export function clubTranslationVariables(club?: Club | null): ClubTranslationVariables {
  return {
    clubType: club?.configuration?.type || ClubType.community,
    clubName: club?.name || 'null',
  };
}
