import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { ToastService } from '@core/platform/toast.service';
import { AppInitializationError } from './app-initialization-error';
import { AppInitializationErrorHandler } from './app-initialization-error-handler';
import { ConsoleErrorHandler } from './console-error-handler';
import { DebugError } from './debug-error';
import { ForbiddenRouteErrorHandler } from './forbidden-route-error-handler';
import { HttpError } from './http-error';
import { InvalidAppCurrentError } from './invalid-app-current-error';
import { PARTIAL_ERROR_HANDLERS } from './partial-error-handlers.token';
import { PermissionPolicyError } from './permission-policy-error';
import { RootErrorHandler } from './root-error-handler';
import { ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE } from './route-state-app-initialization-error-message';

describe('RootErrorHandler', () => {
  const navigateByUrl = vi.fn(async (..._: unknown[]) => true);
  const toast = vi.fn();
  const log = vi.spyOn(console, 'error');

  beforeEach(() => {
    vi.clearAllMocks();
    log.mockReturnValue();
    TestBed.configureTestingModule({
      providers: [
        ...[AppInitializationErrorHandler, ForbiddenRouteErrorHandler, ConsoleErrorHandler].map((handler) => ({
          provide: PARTIAL_ERROR_HANDLERS,
          useExisting: handler,
          multi: true,
        })),
        { provide: Router, useValue: { navigateByUrl } },
        { provide: ToastService, useValue: { error: toast } },
        { provide: TranslocoService, useValue: { translate: (key: string) => key } },
      ],
    });
  });

  const handle = async (error: unknown): Promise<void> => {
    TestBed.inject(RootErrorHandler).handleError(error);
    await new Promise((resolve) => setTimeout(resolve));
  };

  const maintenance = new HttpErrorResponse({ status: 503, error: { message: 'Back at 10' } });
  it.each([
    [new InvalidAppCurrentError('Loading failed.', { errorMessage: 'x' }), 'x'],
    [maintenance, 'Back at 10'],
    [new HttpError(maintenance), 'Back at 10'],
    [new Error('Broken'), null],
  ])('opens the start-up error page after %s', async (cause, message) => {
    const error = new AppInitializationError(cause);
    await handle(error);
    expect(navigateByUrl).toHaveBeenCalledExactlyOnceWith('/errors/app-initialization', {
      skipLocationChange: true,
      state: { [ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE]: message },
    });
    expect(log).toHaveBeenCalledExactlyOnceWith(error, { original_error: cause });
  });

  it.each([
    ['Only for trainers', 'Only for trainers'],
    [undefined, 'modules.auth/labels.page_not_accessible.val'],
  ])('explains a closed page (%s) and leads home', async (reason, message) => {
    await handle(new PermissionPolicyError(reason));
    expect(toast).toHaveBeenCalledExactlyOnceWith('shared/labels.fail.val', message);
    expect(navigateByUrl).toHaveBeenCalledExactlyOnceWith('/');
    expect(log).not.toHaveBeenCalled();
  });

  const rejection = new Error('Broken');
  const debugError = new DebugError('Odd', { id: 1 });
  it.each([
    [rejection, [rejection]],
    ['A plain text', ['A plain text']],
    [debugError, [debugError, { id: 1 }]],
    [Object.assign(new Error('Uncaught (in promise): Broken'), { rejection }), [rejection]],
  ])('writes %s to the console', async (error, entries) => {
    await handle(error);
    expect(log.mock.calls).toEqual([entries]);
  });

  it('writes down both errors when a handler fails', async () => {
    const failure = new Error('No such page');
    navigateByUrl.mockRejectedValueOnce(failure);
    const error = new AppInitializationError('cause');
    await handle(error);
    expect(log.mock.calls.flat()).toEqual(expect.arrayContaining([error, failure]));
  });
});
