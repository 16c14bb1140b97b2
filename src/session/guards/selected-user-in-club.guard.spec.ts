import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type CanActivateFn, Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { of } from 'rxjs';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { noStoredClubsGuard } from './no-stored-clubs.guard';
import { selectedUserInClubGuard } from './selected-user-in-club.guard';
import { storedClubsGuard } from './stored-clubs.guard';

@Component({ template: '' })
class PageComponent {}

describe('the first page', () => {
  const cases: [guard: CanActivateFn, clubs: number, hasSelection: boolean, address: string][] = [
    [noStoredClubsGuard, 0, false, '/guarded'],
    [noStoredClubsGuard, 1, false, '/'],
    [storedClubsGuard, 1, false, '/guarded'],
    [storedClubsGuard, 0, false, '/public/starter'],
    [selectedUserInClubGuard, 1, true, '/guarded'],
    [selectedUserInClubGuard, 1, false, '/club-manager'],
    [selectedUserInClubGuard, 0, false, '/public/starter'],
  ];
  it.each(cases)('%o with %i clubs, login selected: %s', async (guard, clubs, hasSelection, address) => {
    const page = (path: string) => ({ path, component: PageComponent });
    const absolutePath = (id: string) => (id === ClubManagerPageIds.index ? '/club-manager' : '/public/starter');
    TestBed.configureTestingModule({
      providers: [
        provideRouter([
          { ...page('guarded'), canActivate: [guard] },
          ...['', 'club-manager', 'public/starter'].map(page),
        ]),
        { provide: ClubManagerService, useValue: { selectedUserInClub$: of(hasSelection ? {} : null) } },
        { provide: UsersInClubsService, useValue: { loadStoredUsedClubs$: () => of(Array(clubs).fill({})) } },
        {
          provide: PagesRegisterService,
          useValue: { getRawPage: (id: string) => ({ absolutePath: absolutePath(id) }) },
        },
      ],
    });
    await RouterTestingHarness.create('/guarded');
    expect(TestBed.inject(Router).url).toBe(address);
  });
});
