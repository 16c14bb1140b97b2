import { Component, ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { TranslocoService } from '@jsverse/transloco';
import { BehaviorSubject, EMPTY, type Observable, of, throwError } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { UnsavedFormsService } from '@core/platform/unsaved-forms.service';
import { BasicPage } from './basic-page';
import { pageRoute } from './page-route';
import { PagesRegisterService } from './pages-register.service';

@Component({ template: '' })
class PageComponent {}

const PAYMENTS = { id: 'payments', relativePath: 'in-club/payments' };
const isAvailable$ = new BehaviorSubject(true);
const toasts = { error: vi.fn() };
const forms = { canDeactivate: vi.fn(() => true), leavePage: vi.fn() };
const confirm = vi.fn<() => Observable<void>>();

async function setUp() {
  toasts.error.mockClear();
  TestBed.configureTestingModule({
    providers: [
      provideRouter([pageRoute(PAYMENTS, PageComponent), { path: '**', component: PageComponent }]),
      { provide: ErrorHandler, useValue: { handleError: vi.fn() } },
      { provide: ToastService, useValue: toasts },
      { provide: TranslocoService, useValue: { translate: (key: string) => key } },
      { provide: UnsavedFormsService, useValue: forms },
      { provide: ConfirmService, useValue: { confirm } },
    ],
  });
  TestBed.inject(PagesRegisterService).registerPages([
    new BasicPage({ ...PAYMENTS, part: 'in-club', absolutePath: '/in-club/payments', name$: of(''), isAvailable$ }),
  ]);
  return { harness: await RouterTestingHarness.create(), router: TestBed.inject(Router) };
}

describe('routes of pages', () => {
  it('refuse a page that the member may not open, say so and lead to the top of its part', async () => {
    const { harness, router } = await setUp();
    isAvailable$.next(false);
    await harness.navigateByUrl('/in-club/payments');

    expect(router.url).toBe('/in-club');
    expect(toasts.error.mock.calls).toEqual([
      ['shared/labels.fail.val', 'modules.auth/labels.page_not_accessible.val'],
    ]);

    isAvailable$.next(true);
    await harness.navigateByUrl('/in-club/payments');
    expect(router.url).toBe('/in-club/payments');
  });

  it.each([
    ['a confirmation', of(undefined), '/elsewhere'],
    ['a dialog that is dismissed', EMPTY, '/in-club/payments'],
    ['a dialog that fails', throwError(() => new Error('no dialog')), '/in-club/payments'],
  ])('ask before changes are lost: %s', async (_, answer, url) => {
    const { harness, router } = await setUp();
    await harness.navigateByUrl('/in-club/payments');
    forms.canDeactivate.mockReturnValue(false);
    confirm.mockReturnValue(answer);
    await router.navigateByUrl('/elsewhere');

    expect(router.url).toBe(url);
  });
});
