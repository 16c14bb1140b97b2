import { TestBed } from '@angular/core/testing';
import { type ActivatedRouteSnapshot, Router, type RouterStateSnapshot } from '@angular/router';
import { type Observable, firstValueFrom, of } from 'rxjs';
import { IS_INTERNAL_SYSTEM_NAVIGATION } from '@core/pages/is-internal-system-navigation';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { deselectUserInClubGuard } from './deselect-user-in-club.guard';

it.each([
  ['the user leaves the club for good', {}, 'selectUserInClub'],
  ['the app leaves it until the next start', { [IS_INTERNAL_SYSTEM_NAVIGATION]: true }, 'pauseSelection'],
])('opening "My clubs": %s', async (_, state, called) => {
  const clubManager = {
    selectedUserInClub$: of({}),
    selectUserInClub: vi.fn(() => of(undefined)),
    pauseSelection: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: ClubManagerService, useValue: clubManager },
      { provide: Router, useValue: { currentNavigation: () => ({ extras: { state } }) } },
    ],
  });
  const answer = TestBed.runInInjectionContext(() =>
    deselectUserInClubGuard({} as ActivatedRouteSnapshot, {} as RouterStateSnapshot),
  );
  expect(await firstValueFrom(answer as Observable<boolean>)).toBe(true);
  const { selectUserInClub, pauseSelection } = clubManager;
  expect(Object.entries({ selectUserInClub, pauseSelection }).filter(([, call]) => call.mock.calls.length)).toEqual([
    [called, expect.anything()],
  ]);
});
