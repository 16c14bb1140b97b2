import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { ToastService } from '@core/platform/toast.service';
import { ApiValidationError } from './api-validation-error';
import { HttpError } from './http-error';
import { tellsFailures } from './tells-failures';
import { toldFailures } from './told-failures';

const answer = (status: number, type?: string) =>
  new HttpErrorResponse({ status, error: { type, message: `${status} ${type}` } });
const told = answer(422, 'Other');
toldFailures.add(told);

describe('tellsFailures', () => {
  it.each([
    ['a lost connection', new HttpErrorResponse({ status: 0 }), 'modules.club_manager/hints.no_answer.val'],
    ['a refusal for now', answer(429, 'TooManyAttempts'), '429 TooManyAttempts'],
    ['a refusal that no interceptor knows', answer(403, 'Frozen'), '403 Frozen'],
    ['a refusal that has been shown', told, null],
    ['an outage that has been shown', new HttpError(answer(500)), null],
    ['invalid fields, which the form shows', new ApiValidationError([]), null],
  ])('tells of %s what the user has not seen yet', (_, failure, message) => {
    const error = vi.fn();
    const handleError = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        { provide: ErrorHandler, useValue: { handleError } },
        { provide: ToastService, useValue: { error } },
        { provide: TranslocoService, useValue: { translate: (key: string) => key } },
      ],
    });
    TestBed.runInInjectionContext(tellsFailures)(failure);
    expect(error.mock.calls).toEqual(message ? [['shared/labels.fail.val', message]] : []);
    expect(handleError).toHaveBeenCalledWith(failure);
  });
});
