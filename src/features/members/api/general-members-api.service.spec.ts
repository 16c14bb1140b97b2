import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { fromBase64Json } from '@core/lib/from-base64-json';
import { GlobalPermissionsService, type RightsQuery } from '@session/permissions/global-permissions.service';
import { MembersActionsService } from '../members-actions.service';
import { Member } from '../records/member';
import { MemberHealthCheckup } from '../records/member-health-checkup';
import { GeneralMembersApiService } from './general-members-api.service';
import { ManagementMembersApiService } from './management-members-api.service';
import { MembersApiModule } from './members-api.module';

describe('GeneralMembersApiService', () => {
  const rights = new Set<string>();
  let http: HttpTestingController;
  let members: GeneralMembersApiService;

  beforeEach(() => {
    rights.clear();
    const canActiveMember$ = ({ objectReferenceType, permissionType }: RightsQuery) =>
      of(rights.has(`${permissionType} ${objectReferenceType}`));
    TestBed.configureTestingModule({
      imports: [MembersApiModule],
      providers: [provideApiTesting(), { provide: GlobalPermissionsService, useValue: { canActiveMember$ } }],
    });
    http = TestBed.inject(HttpTestingController);
    members = TestBed.inject(GeneralMembersApiService);
  });

  afterEach(() => http.verify());

  const requests = (): TestRequest[] => http.match(({ method }) => method === 'GET');
  const askedIds = ({ request }: TestRequest): number[] =>
    (fromBase64Json(request.params.get('filters') ?? '') as { v: number[] }[])[0].v;
  const answerList = (request: TestRequest): void =>
    request.flush({ data: askedIds(request).map((id) => ({ id, last_name: `Member ${id}` })) });
  const readAll = (...ids: number[]): Promise<number[]> =>
    firstValueFrom(members.getAllByIds(ids)).then((found) => found.map(({ id }) => id).sort((a, b) => a - b));

  it('asks again for all members as soon as one is unknown, and for none when all are known', async () => {
    expect(await readAll()).toEqual([]);
    const first = readAll(1);
    answerList(requests()[0]);
    await first;

    const both = readAll(1, 1, 2);
    const [request] = requests();
    expect(askedIds(request)).toEqual([1, 2]);
    expect(request.request.params.get('paginated')).toBe('0');
    expect(request.request.params.get('with')).toBe('my_organizable,default_teams,covid_infectivity');
    answerList(request);
    expect(await both).toEqual([1, 2]);
    expect(await readAll(2, 1)).toEqual([1, 2]);
  });

  it('answers with more members than it keeps', async () => {
    const ids = Array.from({ length: 120 }, (_, index) => index + 1);
    const found = readAll(...ids);
    const parts = requests();
    expect(parts.map((part) => askedIds(part).length)).toEqual([50, 50, 20]);
    parts.forEach(answerList);
    expect(await found).toEqual(ids);
  });

  it('shows at once what a member has saved', async () => {
    const opened = firstValueFrom(members.getDrawerMember(5));
    http.expectOne(({ url }) => url === '/api/v2/members/5').flush({ id: 5, image_id: 9 });
    expect((await opened).image_id).toBe(9);

    const saved = firstValueFrom(members.updatePart(new Member({ id: 5, image_id: null })));
    const change = http.expectOne(({ method }) => method === 'PATCH');
    expect(change.request.body).toEqual({ image_id: null });
    change.flush({ id: 5, image_id: null });
    await saved;

    expect((await firstValueFrom(members.getSingle(5))).image_id).toBeNull();
    const reopened = firstValueFrom(members.getDrawerMember(5));
    http.expectOne(({ url }) => url === '/api/v2/members/5').flush({ id: 5, image_id: null });
    expect((await reopened).image_id).toBeNull();
  });

  it('asks for a new record when it is told to', async () => {
    const read = (clearCacheBeforeRequest: boolean) =>
      firstValueFrom(members.getSingle(5, { clearCacheBeforeRequest }));
    const first = read(false);
    http.expectOne(({ url }) => url === '/api/v2/members/5').flush({ id: 5, age: 9 });
    await first;
    const second = read(true);
    http.expectOne(({ url }) => url === '/api/v2/members/5').flush({ id: 5, age: 10 });
    expect([(await second).age, (await read(false)).age]).toEqual([10, 10]);
  });

  it.each([
    [[], 'representatives,federation_members_count'],
    [['access 34'], 'representatives,payments_unpaid_amount_sum,payments_paid_count,federation_members_count'],
    [['read 58'], 'roles,representatives,federation_members_count'],
  ])('asks with the rights %j for %s', (held, relations) => {
    for (const right of held) rights.add(right);
    members.getDrawerMember(5).subscribe();
    const [{ request }] = requests();
    expect(request.params.get('with')).toContain(`covid_infectivity,${relations},referral_url`);
  });

  it('opens a member anew after the management has changed one', async () => {
    members.getDrawerMember(5).subscribe();
    requests()[0].flush({ id: 5 });
    members.getDrawerMember(5).subscribe();
    expect(requests()).toEqual([]);

    TestBed.inject(ManagementMembersApiService).deleteById(7).subscribe();
    http.expectOne({ method: 'DELETE', url: '/api/v2/management/members/7' }).flush(null);
    members.getDrawerMember(5).subscribe();
    expect(requests().length).toBe(1);
  });

  it.each<[string, (actions: MembersActionsService) => void]>([
    ['data', ({ memberUpdated }) => memberUpdated.next({ id: 5 })],
    ['note', ({ internalNoteUpdated }) => internalNoteUpdated.next({ id: 5 })],
    ['check-up', ({ healthCheckupUploaded }) => healthCheckupUploaded.next(new MemberHealthCheckup({ member_id: 5 }))],
    ['access', ({ memberDeleted }) => memberDeleted.next({ id: 5 })],
    ['tags', ({ membersBulkUpdated }) => membersBulkUpdated.next({ ids: [4, 5] })],
  ])('forgets a member whose %s has changed, before anybody hears of it', (_, change) => {
    const load = (): void => {
      members.getSingle(5).subscribe();
      members.getDrawerMember(5).subscribe();
    };
    load();
    requests().forEach((request) => request.flush({ id: 5 }));
    load();
    expect(requests()).toEqual([]);

    const actions = TestBed.inject(MembersActionsService);
    actions.changesOf(() => 6).subscribe(() => expect.fail('nobody has changed the other one'));
    actions.changesOf(() => 5).subscribe(load);
    change(actions);
    expect(requests().length).toBe(2);
  });

  it('sorts birthdays through the year', async () => {
    expect(await firstValueFrom(members.getUpcomingTeamBirthdays(null))).toEqual([]);
    const found = firstValueFrom(members.getUpcomingTeamBirthdays(5));
    const [request] = requests();
    expect(request.request.params.get('with')).toBe('upcoming_team_birthday:5');
    const days = ['2015-12-30', '2012-01-02', '2014-02-28', '2013-02-01'];
    request.flush({ data: days.map((date, id) => ({ id, upcoming_team_birthday: { date } })) });
    expect((await found).map(({ id }) => id)).toEqual([1, 3, 2, 0]);
  });

  it('refuses unlimited lists', async () => {
    await expect(firstValueFrom(members.getAll())).rejects.toThrow('Not implemented');
  });
});
