import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, firstValueFrom, of } from 'rxjs';
import { BasicPage, type BasicPageData } from './basic-page';
import { PagesRegisterService } from './pages-register.service';

const page = (data: Partial<BasicPageData>) =>
  new BasicPage({ id: 'page', relativePath: '', name$: of('Page'), ...data });

describe('BasicPage', () => {
  it.each([
    [{ relativePath: 'preferences' }, '/preferences'],
    [{ part: 'in-club', relativePath: 'events' }, '/in-club/events'],
    [{ part: 'in-club', parent: 'events', relativePath: ':type/:eventId' }, '/in-club/events/:type/:eventId'],
    [
      { part: 'in-club/inbox', parent: page({ part: 'other', relativePath: 'mailing' }), relativePath: ':id' },
      '/in-club/inbox/mailing/:id',
    ],
    [{ part: 'in-club', parent: 'a', relativePath: 'b', absolutePath: '/elsewhere' }, '/elsewhere'],
  ])('derives its path from %o', (data, absolutePath) => {
    expect(page(data).absolutePath).toBe(absolutePath);
  });
});

describe('PagesRegisterService', () => {
  const handleError = vi.fn();
  const isPaymentsAvailable$ = new BehaviorSubject(false);
  let pages: PagesRegisterService;

  beforeEach(() => {
    handleError.mockClear();
    TestBed.configureTestingModule({ providers: [{ provide: ErrorHandler, useValue: { handleError } }] });
    pages = TestBed.inject(PagesRegisterService);
    pages.registerPages([
      page({ id: 'payments', relativePath: 'payments', isAvailable$: isPaymentsAvailable$ }),
      page({ id: 'walls', relativePath: 'teams' }),
      page({ id: 'type', relativePath: 'events/:type/:eventId' }),
      page({ id: 'show', relativePath: 'events/show-event/:eventId' }),
      page({ id: 'wall', relativePath: 'teams/:teamId' }),
    ]);
  });

  it('keeps the first of two pages with one id and reports the second', () => {
    pages.registerPages([page({ id: 'walls', relativePath: 'other' })]);

    expect(pages.getRawPage('walls')?.absolutePath).toBe('/teams');
    expect(handleError).toHaveBeenCalledWith(
      expect.objectContaining({
        message: '[PagesRegister]: Page is already registered.',
        extra: expect.objectContaining({ pageId: 'walls' }),
      }),
    );
  });

  it('follows what the member may open, in the order asked for', async () => {
    const seen: string[][] = [];
    const subscription = pages
      .getPages('walls', 'payments', 'unknown')
      .subscribe((found) => seen.push(found.map(({ id }) => id)));
    isPaymentsAvailable$.next(true);
    isPaymentsAvailable$.next(false);
    subscription.unsubscribe();

    expect(seen).toEqual([['walls'], ['walls', 'payments'], ['walls']]);
    expect(await firstValueFrom(pages.getPages())).toEqual([]);
    expect(await firstValueFrom(pages.get('unknown'))).toBeNull();
  });

  it.each([
    ['/teams/12?x=1#top', 'wall'],
    ['/teams/12;a=b', 'wall'],
    ['/teams/1_2', undefined],
    ['/Teams', undefined],
    ['/events/show-event/5', 'type'],
  ])('finds the page of %s', (url, id) => {
    expect(pages.findPageByAbsolutePath(url)?.id).toBe(id);
  });
});
