import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { Event } from '../records/event';
import { EventLinkResolver } from './event-link-resolver.service';

const PATHS: Partial<Record<string, string>> = {
  [EVENTS_PAGES.generalPurposeEventDetail]: '/events/:eventSpecificType/:eventId',
  [TEAMS_PAGES.generalTeamEventDetail]: '/teams/:teamId/events/:eventId',
};

describe('EventLinkResolver', () => {
  let boardId: number | null;
  let requests: number;
  const teams = [
    { id: 5, order: 1, team_member: {} },
    { id: 6, order: 2, team_member: { is_organizer: true } },
    { id: 7, order: 0 },
  ];
  const getAllByTargetSeason = () => {
    requests++;
    return of(teams);
  };

  beforeEach(() => {
    [boardId, requests] = [9, 0];
    const get = (id: string) => of(PATHS[id] ? { absolutePath: PATHS[id] } : null);
    TestBed.configureTestingModule({
      providers: [
        EventLinkResolver,
        { provide: PagesRegisterService, useValue: { get } },
        { provide: ObjectsPermissionsService, useValue: { canActiveMember: () => true } },
        {
          provide: GeneralTeamsApiService,
          useValue: { getAllByTargetSeason, getDefaultBoardTeamId: () => of(boardId) },
        },
      ],
    });
  });

  const urlOf = (values: object, teamId?: number): Promise<string | null> =>
    firstValueFrom(TestBed.inject(EventLinkResolver).resolveEventDetailUrl(new Event({ id: 1, ...values }), teamId));

  it.each([
    ['a nomination on its own page', { purpose: 'nomination', related_team_ids: [5] }, '/events/nomination/1'],
    ['an event of the club on the club’s wall', { purpose: 'none', is_for_club: true }, '/teams/9/events/1'],
    ['a training on its team’s wall', { purpose: 'none', related_team_ids: [7] }, '/teams/7/events/1'],
    ['one of several teams where I coach', { purpose: 'none', related_team_ids: [7, 5, 6] }, '/teams/6/events/1'],
    ['one of several teams where I play', { purpose: 'none', related_team_ids: [7, 5] }, '/teams/5/events/1'],
    ['an event of nobody nowhere', { purpose: 'none' }, null],
  ])('opens %s', async (_, values, url) => expect(await urlOf(values)).toBe(url));

  it('opens an event on the wall from which it is seen', async () => {
    expect(await urlOf({ purpose: 'none', related_team_ids: [5, 6] }, 5)).toBe('/teams/5/events/1');
  });

  it('looks for the team once', async () => {
    for (const _ of [1, 2]) await urlOf({ purpose: 'none', related_team_ids: [5, 6] });
    expect(requests).toBe(1);
  });

  it('knows no address without a wall, or without a page', async () => {
    boardId = null;
    expect(await urlOf({ purpose: 'none', is_for_club: true })).toBeNull();
    const training = new Event({ id: 1, purpose: 'none', event_type: { has_attendance: true }, related_team_ids: [5] });
    const links = TestBed.inject(EventLinkResolver);
    expect(await firstValueFrom(links.resolveEventAttendanceUrl(training))).toBeNull();
  });
});
