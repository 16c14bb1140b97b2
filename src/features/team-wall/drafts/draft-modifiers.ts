import { type Observable, distinctUntilChanged, map, of } from 'rxjs';
import { type DataGridModifier, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { AuthService } from '@session/auth.service';

export const draftMemberFilter = (memberId: number): DataGridModifier =>
  withFilter('member_id', FilterOperator.EQUAL, memberId);

/** Whose drafts of a kind are asked for when nobody says otherwise: for posts those of the acting member. */
export function draftsDefaultQueryModifiers(
  referenceType: number,
  { currentSession$ }: Pick<AuthService, 'currentSession$'>,
): Observable<DataGridModifier[]> {
  if (referenceType !== REFERENCE_TYPE.post) return of([]);
  return currentSession$.pipe(
    map((session) => session?.active_member?.id),
    distinctUntilChanged(),
    map((memberId) => (memberId ? [draftMemberFilter(memberId)] : [])),
  );
}
