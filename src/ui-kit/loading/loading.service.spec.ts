import { TestBed } from '@angular/core/testing';
import { LoadingController } from '@ionic/angular/loading-controller';
import { TranslocoService } from '@jsverse/transloco';
import { NEVER, of } from 'rxjs';
import { ANSWER_LIMIT } from '@core/http/answer-limit';
import { LoadingService } from './loading.service';

describe('LoadingService', () => {
  const dismiss = vi.fn();

  beforeEach(() => {
    vi.useFakeTimers();
    dismiss.mockClear();
    const create = () => Promise.resolve({ present: () => Promise.resolve(), dismiss });
    TestBed.configureTestingModule({
      providers: [
        { provide: LoadingController, useValue: { create } },
        { provide: TranslocoService, useValue: { translate: (key: string) => key } },
      ],
    });
  });

  afterEach(() => vi.useRealTimers());

  it.each([
    ['what has ended', of(4), ['next', 'complete']],
    ['what stays silent', NEVER, ['error']],
  ])('uncovers the page after %s', async (_, work$, expected) => {
    const heard: string[] = [];
    TestBed.inject(LoadingService)
      .withLoading<unknown>(work$)
      .subscribe({
        next: () => heard.push('next'),
        error: () => heard.push('error'),
        complete: () => heard.push('complete'),
      });
    await vi.advanceTimersByTimeAsync(ANSWER_LIMIT);
    expect(heard).toEqual(expected);
    expect(dismiss).toHaveBeenCalledOnce();
  });
});
