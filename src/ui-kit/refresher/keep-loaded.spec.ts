import { HttpErrorResponse } from '@angular/common/http';
import { Component, ErrorHandler, signal, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { Subject } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { ToastService } from '@core/platform/toast.service';
import { keepLoaded } from './keep-loaded';
import { RefreshableDirective } from './refreshable.directive';
import { RefresherComponent } from './refresher.component';

interface Load {
  id: number;
  request: RequestConfiguration;
  answer$: Subject<string>;
}

let loads: Load[] = [];
const id = signal<number | undefined>(1);
const announced$ = new Subject<void>();

@Component({
  selector: 'qor-page',
  imports: [RefreshableDirective, RefresherComponent],
  template: `<div qorRefreshable><qor-refresher /></div>`,
})
class PageComponent {
  readonly refresher = viewChild.required(RefresherComponent);
  readonly refreshable = viewChild(RefreshableDirective);
  readonly loaded = keepLoaded({
    params: id,
    announced$,
    refreshable: this.refreshable,
    load: (request, id) => {
      const answer$ = new Subject<string>();
      loads.push({ id, request, answer$ });
      return answer$;
    },
  });
}

describe('keepLoaded', () => {
  const handleError = vi.fn();
  const toast = vi.fn();
  const complete = vi.fn();

  const open = async () => {
    vi.clearAllMocks();
    loads = [];
    id.set(1);
    TestBed.configureTestingModule({
      providers: [
        { provide: ErrorHandler, useValue: { handleError } },
        { provide: ToastService, useValue: { error: toast } },
        { provide: TranslocoService, useValue: { translate: (key: string) => key } },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    await fixture.whenStable();
    const { loaded, refresher } = fixture.componentInstance;
    const state = () => [loaded.value(), loaded.isLoading(), loaded.hasFailed()];
    return { fixture, loaded, state, pull: () => refresher().refresh.emit({ complete }) };
  };

  it.each<[string, (load: Load) => void, unknown[]]>([
    ['an answer', ({ answer$ }) => answer$.next('new'), ['new', false, false]],
    ['a failure', ({ answer$ }) => answer$.error(new Error('lost')), ['old', false, true]],
    ['an empty end', ({ answer$ }) => answer$.complete(), ['old', false, true]],
    ['a newer load', () => announced$.next(), ['old', true, false]],
  ])('ends a pull exactly once after %s, and keeps what is there', async (_, end, expected) => {
    const { state, pull } = await open();
    loads[0].answer$.next('old');
    pull();
    expect(complete).not.toHaveBeenCalled();
    end(loads[1]);
    expect(complete).toHaveBeenCalledTimes(1);
    expect(state()).toEqual(expected);
    pull();
    loads.at(-1)?.answer$.next('newest');
    expect(complete).toHaveBeenCalledTimes(2);
    expect(state()).toEqual(['newest', false, false]);
  });

  it('says so when a pull brings nothing, leaves the page open, and reports each failure', async () => {
    const { pull } = await open();
    loads[0].answer$.next('old');
    pull();
    expect(loads[1].request).toMatchObject(QUIET_REQUEST);
    loads[1].answer$.error(new Error('lost'));
    expect([handleError.mock.calls.length, toast.mock.calls]).toEqual([1, [['shared/labels.fail.val']]]);
    announced$.next();
    loads[2].answer$.error(new Error('lost'));
    expect([handleError.mock.calls.length, toast.mock.calls.length]).toEqual([2, 1]);
  });

  it('asks again when the answer to an announcement is lost', async () => {
    const { state } = await open();
    loads[0].answer$.next('old');
    vi.useFakeTimers();
    announced$.next();
    loads[1].answer$.error(new HttpErrorResponse({ status: 0 }));
    expect(state()).toEqual(['old', false, false]);
    vi.runAllTimers();
    vi.useRealTimers();
    loads[2].answer$.next('new');
    expect([handleError.mock.calls.length, state()]).toEqual([0, ['new', false, false]]);
  });

  it('asks once more when something was changed after the question', async () => {
    const { loaded, state, pull } = await open();
    loaded.update((shown) => shown);
    loads[0].answer$.next('too old');
    expect(state()).toEqual([undefined, true, false]);
    loads[1].answer$.next('mine');
    pull();
    loaded.update((shown) => `${shown} and yours`);
    loads[2].answer$.next('mine');
    expect([complete.mock.calls.length, ...state()]).toEqual([0, 'mine and yours', true, false]);
    loaded.update((shown) => shown);
    loads[3].answer$.next('ours');
    expect([complete.mock.calls.length, loads.length, ...state()]).toEqual([1, 4, 'ours', false, false]);
  });

  it('passes the caches by after the first load, and asks quietly when nobody has asked', async () => {
    const { loaded } = await open();
    loads[0].answer$.error(new Error('lost'));
    loaded.reload();
    announced$.next();
    const seen = loads.map(({ request }) => [!!request.clearCacheBeforeRequest, !!request.ignoreInterceptors?.length]);
    expect(seen).toEqual([
      [false, false],
      [true, false],
      [true, true],
    ]);
  });

  it('starts afresh with something new to load, and ends a pull with nothing to load', async () => {
    const { fixture, state, pull } = await open();
    loads[0].answer$.next('one');
    id.set(2);
    await fixture.whenStable();
    expect([loads[1].id, state()]).toEqual([2, [undefined, true, false]]);
    id.set(undefined);
    await fixture.whenStable();
    pull();
    expect([complete.mock.calls.length, loads.length, state()]).toEqual([1, 2, [undefined, false, false]]);
  });
});
