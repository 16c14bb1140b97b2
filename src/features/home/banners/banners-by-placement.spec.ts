import { Component, ErrorHandler, Injector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { BehaviorSubject, Subject, of } from 'rxjs';
import { BannersApiService } from '@core/api/banners-api.service';
import type { RequestConfiguration } from '@core/api/request-options';
import { ViewportService } from '@core/platform/viewport.service';
import { Banner } from '@core/records/banner';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { type BannersByPlacement, getBannersByPlacement$ } from './banners-by-placement';

@Component({ template: '' })
class AnyPageComponent {}

describe('getBannersByPlacement$', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('takes the first banner of each format, anew each time a page is opened, and outlives a failure', async () => {
    const isAllowed$ = new BehaviorSubject(false);
    const answers: Subject<Banner[]>[] = [];
    const getAll = vi.fn((request: RequestConfiguration) => {
      answers.push(new Subject<Banner[]>());
      return request && answers[answers.length - 1];
    });
    const handleError = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', component: AnyPageComponent }]),
        { provide: GlobalPermissionsService, useValue: { canActiveMember$: () => isAllowed$ } },
        { provide: ViewportService, useValue: { isMobile$: of(true) } },
        { provide: BannersApiService, useValue: { getAll } },
        { provide: ErrorHandler, useValue: { handleError } },
      ],
    });
    const shown: BannersByPlacement[] = [];
    getBannersByPlacement$({ injector: TestBed.inject(Injector) }).subscribe((banners) => shown.push(banners));
    vi.runAllTimers();
    expect(getAll).not.toHaveBeenCalled();

    isAllowed$.next(true);
    vi.runAllTimers();
    expect(getAll.mock.calls[0][0].options?.filter.getInJSON()).toEqual([
      { f: ['placement'], o: 'in', v: [2, 1] },
      { f: ['team_id'], o: 'eq', v: null },
    ]);
    const [first, second, wide] = [2, 2, 1].map((placement, id) => new Banner({ id, placement }));
    answers[0].next([first, second, wide]);
    expect(shown).toEqual([{}, { 1: wide, 2: first }]);

    const arriveAt = async (url: string): Promise<void> => {
      await TestBed.inject(Router).navigateByUrl(url);
      vi.runAllTimers();
    };
    await arriveAt('/#past');
    expect(answers).toHaveLength(1);
    await arriveAt('/other');
    answers[1].error(new Error('lost'));
    await arriveAt('/');
    answers[2].next([second]);
    expect([shown.at(-1), handleError.mock.calls.length]).toEqual([{ 2: second }, 1]);
  });
});
