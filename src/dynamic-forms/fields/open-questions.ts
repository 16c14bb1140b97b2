import {
  BehaviorSubject,
  type Observable,
  Subject,
  debounceTime,
  defer,
  filter,
  finalize,
  of,
  retry,
  switchMap,
  take,
  tap,
  timeout,
} from 'rxjs';
import { ANSWER_LIMIT } from '@core/http/answer-limit';

/** What the gateway is asked while a form is filled in, such as a price. The form is sent with the answers. */
export class OpenQuestions {
  private readonly awaitedAnswers$ = new BehaviorSubject(0);
  private readonly askLostAgain$ = new Subject<void>();

  private readonly noneAwaited$ = this.awaitedAnswers$.pipe(
    // An answer may bring the next question.
    debounceTime(0),
    filter((count) => !count),
    take(1),
  );

  /** Speaks once the gateway has answered, or has been asked in vain once more. */
  readonly settled$ = this.noneAwaited$.pipe(
    tap(() => this.askLostAgain()),
    switchMap(() => this.noneAwaited$),
    // Two fields may keep answering each other.
    timeout({ first: ANSWER_LIMIT, with: () => of(0) }),
  );

  constructor(private readonly reportFailure: (error: unknown) => void) {}

  /** Never fails: a question that got lost waits until it is asked again. */
  ask<T>(question$: Observable<T>): Observable<T> {
    return defer(() => {
      this.awaitedAnswers$.next(this.awaitedAnswers$.value + 1);
      return question$;
    }).pipe(
      finalize(() => this.awaitedAnswers$.next(this.awaitedAnswers$.value - 1)),
      retry({
        delay: (error: unknown) => {
          this.reportFailure(error);
          return this.askLostAgain$;
        },
      }),
    );
  }

  askLostAgain(): void {
    this.askLostAgain$.next();
  }
}
