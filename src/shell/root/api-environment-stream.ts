import { type Observable, distinctUntilChanged, map } from 'rxjs';
import { deepEqual } from '@core/lib/deep-equal';
import type { ApiEnvironment } from '@session/records/api-environment';
import type { UserInClub } from '@session/records/user-in-club';

/** Where the requests of the selected login go; speaks again for another member too, and for each time none is selected. */
export function apiEnvironmentStream(
  selectedUserInClub$: Observable<UserInClub | null>,
): Observable<ApiEnvironment | undefined> {
  return selectedUserInClub$.pipe(
    distinctUntilChanged(
      (previous, next) =>
        !!previous &&
        !!next &&
        previous.member_id === next.member_id &&
        deepEqual(previous.apiEnvironment, next.apiEnvironment),
    ),
    map((login) => login?.apiEnvironment),
  );
}
