import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, firstValueFrom, forkJoin, map, of, switchMap, take } from 'rxjs';
import { SidebarTeamsType } from '@core/records/sidebar-teams-type';
import { AuthService } from '@session/auth.service';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { GeneralTeamsApiService } from '../api/general-teams-api.service';
import { TeamGroupsApiService } from '../api/team-groups-api.service';
import { Team } from '../records/team';
import { TeamGroup } from '../records/team-group';
import { SidebarTeamsModule, SidebarTeamsService } from './sidebar-teams.service';

const TEAMS = [
  { name: 'First team', order: 1, team_group_id: 1, season_id: 7 },
  { name: 'Unordered', is_on_team: true, team_group_id: 2, season_id: 7 },
  { name: 'Under 13 girls', order: 3, is_on_team: true, team_member: {}, team_group_id: 2, season_id: 7 },
  { name: 'Clubhouse', order: 9, is_on_team: true, pin_to_sidebar: true, team_group_id: null, season_id: null },
  { name: 'Lost', order: 2, is_on_team: true, team_group_id: 77, season_id: 7 },
].map((team) => new Team(team));

const GROUPS = [
  { id: 2, name: 'Youth' },
  { id: 3, name: 'Empty' },
  { id: 1, name: 'Adults' },
];

describe('SidebarTeamsService', () => {
  const list = (club: object, type?: SidebarTeamsType, teams$: Observable<Team[]> = of(TEAMS)) => {
    TestBed.configureTestingModule({
      imports: [SidebarTeamsModule],
      providers: [
        { provide: AuthService, useValue: new FakeAuthService({ club: { name: 'FC Riverside', ...club } }) },
        { provide: GeneralTeamsApiService, useValue: { getAllByTargetSeason: () => teams$ } },
        { provide: TeamGroupsApiService, useValue: { getAll: () => of(GROUPS.map((group) => new TeamGroup(group))) } },
        { provide: TranslocoService, useValue: { selectTranslate: (key: string) => of(key.split('.').at(-2)) } },
      ],
    });
    const groups$ = TestBed.inject(SidebarTeamsService).getGroupedSidebarTeamsBySeason(7, {}, type);
    return firstValueFrom(
      groups$.pipe(
        switchMap(({ groups, totalTeamsCount }) =>
          forkJoin(
            groups.map(({ title$, teams }) =>
              title$.pipe(
                take(1),
                map((title) => [title, ...teams.map(({ name }) => name)]),
              ),
            ),
          ).pipe(map((rows) => ({ rows, totalTeamsCount }))),
        ),
      ),
      { defaultValue: null },
    );
  };
  const onlyRelevant = { ui_settings: { sidebar_teams_type: SidebarTeamsType.onlyRelevant } };
  const own = [
    ['FC Riverside', 'Clubhouse'],
    ['my_teams', 'Under 13 girls', 'Lost', 'Unordered'],
  ];

  it('lists the own teams first, the pinned ones under the name of the club', async () => {
    expect(await list({})).toEqual({ rows: [...own, ['other_teams', 'First team']], totalTeamsCount: 5 });
  });

  it('leaves out other teams where the club wants it, unless all are asked for', async () => {
    expect(await list(onlyRelevant)).toEqual({ rows: own, totalTeamsCount: 5 });
    TestBed.resetTestingModule();
    expect((await list(onlyRelevant, SidebarTeamsType.all))?.rows).toHaveLength(3);
  });

  it('lists by the units of the club, without empty ones', async () => {
    const byUnits = { configuration: { group_teams_by: 1 } };
    expect((await list(byUnits))?.rows).toEqual([
      ['FC Riverside', 'Clubhouse'],
      ['Youth', 'Under 13 girls', 'Unordered'],
      ['Adults', 'First team'],
    ]);
    TestBed.resetTestingModule();
    expect((await list({ ...byUnits, ...onlyRelevant }))?.rows).toHaveLength(2);
  });

  it('ends without an answer when the teams are refused', async () => {
    expect(await list({ configuration: { group_teams_by: 1 } }, undefined, EMPTY)).toBeNull();
  });
});
