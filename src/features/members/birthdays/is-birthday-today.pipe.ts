import { Pipe, type PipeTransform } from '@angular/core';
import { isBirthdayDateToday } from '../records/is-birthday-date-today';
import type { Member } from '../records/member';

/** For members that were loaded with their next birthday in a team. */
export const isBirthdayToday = ({ upcoming_team_birthday }: Member): boolean =>
  isBirthdayDateToday(upcoming_team_birthday?.date);

@Pipe({ name: 'isBirthdayToday' })
export class IsBirthdayTodayPipe implements PipeTransform {
  transform(member: Member): boolean {
    return isBirthdayToday(member);
  }
}
