import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { type Observable, firstValueFrom, of } from 'rxjs';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { fromBase64Json } from '@core/lib/from-base64-json';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { ManagementTeam } from '../records/management-team';
import { Team } from '../records/team';
import { TeamBoardNotice } from '../records/team-board-notice';
import { AdditionalSeasonChoice } from '../seasons/additional-season-choice';
import { GeneralTeamsApiService } from './general-teams-api.service';
import { ManagementTeamsApiService } from './management-teams-api.service';
import { RelevantTeamMembersModule, RelevantTeamMembersService } from './relevant-team-members.service';
import { TeamsApiModule } from './teams-api.module';
import { TrainingGroupsApiService } from './training-groups-api.service';

let http: HttpTestingController;
let canReadAll: boolean;

beforeEach(() => {
  canReadAll = false;
  TestBed.configureTestingModule({
    imports: [TeamsApiModule, RelevantTeamMembersModule],
    providers: [
      provideApiTesting(),
      { provide: GlobalPermissionsService, useValue: { canActiveMember$: () => of(canReadAll) } },
    ],
  });
  http = TestBed.inject(HttpTestingController);
});

afterEach(() => http.verify());

const filtersOf = ({ request }: TestRequest) => {
  const filters = fromBase64Json(request.params.get('filters') ?? 'W10') as { f: string[]; v: unknown }[];
  return Object.fromEntries(filters.map(({ f, v }) => [f[0], v]));
};
const ids = (records$: Observable<{ id: number }[]>) =>
  firstValueFrom(records$).then((records) => records.map(({ id }) => id));
const expectList = (endpoint = 'teams'): TestRequest =>
  http.expectOne(({ url, method }) => method === 'GET' && url === `/api/v2/${endpoint}`);
const listOf = (...records: object[]) => ({ data: records, meta: { item_count: records.length } });

describe('GeneralTeamsApiService', () => {
  let teams: GeneralTeamsApiService;
  beforeEach(() => (teams = TestBed.inject(GeneralTeamsApiService)));

  it('asks once for a season, whoever wants it, and takes single teams from its list', async () => {
    canReadAll = true;
    const answers = Promise.all([ids(teams.getAllByTargetSeason(7)), ids(teams.getAllByTargetSeason(7))]);
    const request = expectList();
    expect(filtersOf(request)).toEqual({ target_season_id: 7, visible: true });
    expect(request.request.params.get('paginated')).toBe('0');
    request.flush(listOf({ id: 5 }, { id: 3 }));
    expect(await answers).toEqual([
      [5, 3],
      [5, 3],
    ]);
    expect((await firstValueFrom(teams.getSingle(3))).id).toBe(3);
  });

  it.each([
    [AdditionalSeasonChoice.noSeason, { target_season_id: null }],
    [AdditionalSeasonChoice.allActiveSeasons, { target_season_id: 'all_active' }],
    [null, {}],
  ])('names the choice %s', (choice, filters) => {
    teams.getAllByTargetSeason(choice).subscribe();
    expect(filtersOf(expectList())).toEqual(filters);
  });

  it('keeps three seasons, and none that has failed', async () => {
    for (const season of [1, 2, 3, 4]) {
      teams.getAllByTargetSeason(season).subscribe();
      expectList().flush(listOf());
    }
    teams.getAllByTargetSeason(1).subscribe({ error: () => undefined });
    expectList().flush(null, { status: 500, statusText: 'Error' });
    const again = ids(teams.getAllByTargetSeason(1));
    expectList().flush(listOf({ id: 9 }));
    expect(await again).toEqual([9]);
  });

  it('reads a season anew on wish, for everybody', async () => {
    teams.getAllByTargetSeason(7).subscribe();
    expectList().flush(listOf({ id: 1 }));
    teams.getAllByTargetSeason(7, { clearCacheBeforeRequest: true }).subscribe();
    expectList().flush(listOf({ id: 2 }));
    expect(await ids(teams.getAllByTargetSeason(7))).toEqual([2]);
  });

  it('finds a team although a list fails, and asks for it only once', async () => {
    teams.getAllByTargetSeason(7);
    const team = firstValueFrom(teams.getSingle(5));
    expectList().flush(null, { status: 500, statusText: 'Error' });
    expectList('teams/5').flush({ id: 5 });
    expect((await team).id).toBe(5);
    expect((await firstValueFrom(teams.getSingle(5))).id).toBe(5);
  });

  it('forgets what a new notice or a managed team has changed', async () => {
    const read = async (id: number) => {
      const team = firstValueFrom(teams.getSingle(id));
      expectList(`teams/${id}`).flush({ id });
      await team;
    };
    await read(5);
    await read(6);
    const notice = new TeamBoardNotice({ content: 'Car pool', is_pinned: true, is_visible: true });
    const saved = firstValueFrom(teams.updateTeamBoardNotice(new Team({ id: 5 }), notice));
    const request = http.expectOne({ method: 'PUT', url: '/api/v2/teams/5/board-notices' });
    expect(request.request.body).toEqual({ content: 'Car pool', is_pinned: true, is_visible: true });
    request.flush(listOf({ content: 'Car pool' }));
    expect((await saved)?.content).toBe('Car pool');
    await read(5);
    expect((await firstValueFrom(teams.getSingle(6))).id).toBe(6);

    TestBed.inject(ManagementTeamsApiService)
      .updateTeamVisibility(new ManagementTeam({ id: 5, visible: false }))
      .subscribe();
    http.expectOne({ method: 'PATCH', url: '/api/v2/management/teams/5' }).flush({ id: 5 });
    await read(6);
  });

  it('says so when there is no notice and no wall of the whole club', async () => {
    const notice = firstValueFrom(teams.getTeamBoardNotice(5));
    expectList('teams/5/board-notices').flush(listOf());
    expect(await notice).toBeNull();
    const defaultBoard = firstValueFrom(teams.getDefaultBoardTeamId());
    expectList().flush(listOf());
    expect(await defaultBoard).toBeNull();
  });
});

describe('TrainingGroupsApiService', () => {
  it('asks only for teams whose groups are not there, and gives those of more teams than it keeps', async () => {
    const groups = TestBed.inject(TrainingGroupsApiService);
    const held = Promise.all([ids(groups.getAllByTeam(2)), ids(groups.getAllByTeam(2))]);
    expectList('training-groups').flush(listOf({ id: 20, team_id: 2 }));
    expect(await held).toEqual([[20], [20]]);

    const all = ids(groups.getAllByTeams([1, 2, 3, 4, 5, 6, 7]));
    const request = expectList('training-groups');
    expect(filtersOf(request)).toEqual({ team_id: [1, 3, 4, 5, 6, 7] });
    request.flush(listOf(...[1, 3, 4, 5, 6, 7].map((team_id) => ({ id: team_id * 10, team_id }))));
    expect((await all).sort()).toEqual([10, 20, 30, 40, 50, 60, 70]);
  });
});

describe('RelevantTeamMembersService', () => {
  it('takes whole teams, and of other teams only the invited training groups', async () => {
    const event = { team_ids: [1], related_team_ids: [1, 2], training_group_ids: [20] };
    const found = ids(TestBed.inject(RelevantTeamMembersService).getAllRelevantTeamMembers(event));
    expectList('team-members').flush(
      listOf({ id: 21, team_id: 2 }, { id: 11, team_id: 1 }, { id: 22, team_id: 2 }, { id: 12, team_id: 1 }),
    );
    expectList('training-groups').flush(
      listOf({ id: 20, team_id: 2, team_members_ids: [22, 12] }, { id: 24, team_id: 2, team_members_ids: [21] }),
    );
    expect(await found).toEqual([11, 12, 22]);
  });
});
