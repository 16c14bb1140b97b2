import {
  type MonoTypeOperatorFunction,
  type Observable,
  ReplaySubject,
  Subject,
  catchError,
  defaultIfEmpty,
  defer,
  distinctUntilChanged,
  exhaustMap,
  filter,
  map,
  of,
  startWith,
  take,
} from 'rxjs';
import type { ReplicationDefinition } from '@forms/controls/replicated-value/replication-definition';

type Definitions = readonly ReplicationDefinition[];

/** The languages in which a form keeps values. All its multilingual fields show the same one. */
export class FormReplications {
  private readonly selectedId$ = new ReplaySubject<string>(1);
  private readonly wanted$ = new Subject<void>();
  /** Null when the latest request brought nothing. */
  private readonly answer$: Observable<Definitions | null>;

  readonly availableMultilingualReplicationDefinitions$: Observable<Definitions>;
  readonly areDefinitionsMissing$: Observable<boolean>;
  readonly selectedMultilingualReplicationId$ = this.selectedId$.pipe(filter(Boolean), distinctUntilChanged());

  /** Nothing is loaded before the first field needs it. */
  constructor(
    load: () => Observable<Definitions>,
    reportError: (error: unknown) => void,
    share: MonoTypeOperatorFunction<Definitions | null>,
  ) {
    const answer$ = defer(load).pipe(
      take(1),
      catchError((error: unknown) => {
        reportError(error);
        return of(null);
      }),
      defaultIfEmpty(null),
    );
    this.answer$ = this.wanted$.pipe(
      startWith(null),
      exhaustMap(() => answer$),
      share,
    );
    this.availableMultilingualReplicationDefinitions$ = this.answer$.pipe(filter((definitions) => !!definitions));
    this.areDefinitionsMissing$ = this.answer$.pipe(map((definitions) => !definitions));
  }

  loadAgain(): void {
    this.wanted$.next();
  }

  selectReplication(id: string): void {
    this.selectedId$.next(id);
  }

  destroy(): void {
    this.selectedId$.complete();
  }
}
