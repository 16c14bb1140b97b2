import { HttpTestingController } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, type Observable } from 'rxjs';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations, withSearch } from '@core/query/data-grid-modifiers';
import type { ClubApiAddresses } from './api-environment.token';
import { ReadApiService } from './read-api.service';
import { provideApiTesting } from './testing/provide-api-testing';

class Coach extends BaseEntity {
  @Field('String') name?: string;
}

class Team extends BaseEntity {
  @Field('Number') id!: number;
  coach?: Coach | null;
}

@Injectable()
class TeamsApiService extends ReadApiService<Team> {
  readonly endpoint = 'teams';
  readonly model = Team;
  override readonly cacheEnabled = true;
  override readonly additionalLazyRelations = { coach: Coach };
}

describe('ReadApiService', () => {
  const environment$ = new BehaviorSubject<ClubApiAddresses | null>(null);
  let teams: TeamsApiService;
  let gateway: HttpTestingController;

  beforeEach(() => {
    environment$.next({ apiUrl: '/api/v2', serverUrl: '/server' });
    TestBed.configureTestingModule({ providers: [provideApiTesting(environment$), TeamsApiService] });
    teams = TestBed.inject(TeamsApiService);
    gateway = TestBed.inject(HttpTestingController);
  });

  afterEach(() => {
    gateway.verify();
    vi.useRealTimers();
  });

  function read<T>(source$: Observable<T>): unknown[] {
    const heard: unknown[] = [];
    source$.subscribe({ next: (value) => heard.push(value), error: ({ status }) => heard.push(status) });
    return heard;
  }

  const ids = (heard: unknown[]): unknown => heard.map((list) => (list as Team[]).map(({ id }) => id));

  it('shares an answer among its readers until it is too old', () => {
    const heard = [read(teams.getAll()), read(teams.getAll())];
    gateway.expectOne('/api/v2/teams').flush({ data: [{ id: 1 }] });
    heard.push(read(teams.getAll()));
    expect(heard.map(ids)).toEqual([[[1]], [[1]], [[1]]]);
    vi.setSystemTime(Date.now() + teams.cacheExpiration);
    read(teams.getAll());
    gateway.expectOne('/api/v2/teams');
  });

  it('forgets a failed request, so that the next reader asks again', () => {
    const heard = [read(teams.getAll()), read(teams.getAll())];
    gateway.expectOne('/api/v2/teams').flush(null, { status: 502, statusText: 'Bad Gateway' });
    expect(heard).toEqual([[502], [502]]);
    const next = read(teams.getAll());
    gateway.expectOne('/api/v2/teams').flush({ data: [{ id: 1 }] });
    expect(ids(next)).toEqual([[1]]);
  });

  it('keeps requests apart that differ in their query or their headers', () => {
    read(teams.getAll());
    read(teams.getAll(createDataGridOptions(withSearch('U12'))));
    read(teams.getAll({ ignoreInterceptors: ['X-Skip-Any'] }));
    expect(gateway.match(({ url }) => url === '/api/v2/teams')).toHaveLength(3);
  });

  it('asks anew when told to, and drops the answers to other queries too', () => {
    read(teams.getSingle(1));
    gateway.expectOne('/api/v2/teams/1').flush({ id: 1 });
    read(teams.getAll({ clearCacheBeforeRequest: true }));
    gateway.expectOne('/api/v2/teams');
    read(teams.getSingle(1));
    gateway.expectOne('/api/v2/teams/1');
  });

  it('waits for a club, and reads again when another one is selected', () => {
    environment$.next(null);
    const heard = read(teams.getAll());
    gateway.expectNone('/api/v2/teams');
    environment$.next({ apiUrl: '/first', serverUrl: '' });
    environment$.next({ apiUrl: '/second', serverUrl: '' });
    gateway.match('/first/teams');
    gateway.expectOne('/second/teams').flush({ data: [{ id: 2 }] });
    expect(ids(heard)).toEqual([[2]]);
  });

  it('appends the id 0 to API addresses only', () => {
    expect([...read(teams.buildUrl(0)), ...read(teams.buildServerUrl(0))]).toEqual([
      '/api/v2/teams/0',
      '/server/teams',
    ]);
  });

  it.each([
    [{ id: 1, coach: { name: 'Jo' } }, expect.any(Coach)],
    [{ id: 1, coach: null }, null],
  ])('reads relations that the record itself does not declare: %j', (answer, coach) => {
    const heard = read(teams.getSingle(1, createDataGridOptions(withRelations(['coach']))));
    gateway.expectOne(({ url }) => url === '/api/v2/teams/1').flush(answer);
    expect(heard).toEqual([expect.objectContaining({ coach })]);
  });

  it.each([null, {}, { data: null }])('reads %j as an empty page', (answer) => {
    const heard = read(teams.getAllWithMeta());
    gateway.expectOne('/api/v2/teams').flush(answer);
    expect(heard).toEqual([expect.objectContaining({ data: [], meta: expect.objectContaining({ item_count: 0 }) })]);
  });
});
