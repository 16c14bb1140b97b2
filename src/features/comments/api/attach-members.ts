import { type MonoTypeOperatorFunction, map, of, switchMap } from 'rxjs';
import { orGoOnWith } from '@core/errors/or-go-on-with';
import { byId } from '@core/lib/by-id';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import type { Member } from '@features/members/records/member';

interface WrittenByMember {
  member_id?: number | null;
  member?: Member | null;
}

/** Gives each record its member. The service of the members holds most of them already, and fetches the others at once. */
export function attachMembers<T extends WrittenByMember>(
  membersApi: GeneralMembersApiService,
): MonoTypeOperatorFunction<T[]> {
  return switchMap((records) => {
    const ids = records.map(({ member_id }) => member_id).filter((id) => !!id) as number[];
    if (!ids.length) return of(records);
    return membersApi.getAllByIds(ids).pipe(
      // What was written can be read without the faces, too.
      orGoOnWith([]),
      map((members) => {
        const known = byId(members);
        for (const record of records) record.member = known.get(record.member_id);
        return records;
      }),
    );
  });
}

/** To be called for queries whose answers get their members in this way. */
export function omitMemberRelation(options: DataGridOptions | undefined): void {
  if (!options?.withRelations?.includes('member')) return;
  console.warn('Usage of member relation can be omitted');
  options.withRelations = options.withRelations.filter((name) => name !== 'member');
}
