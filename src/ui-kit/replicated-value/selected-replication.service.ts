import { Injectable, type OnDestroy, inject } from '@angular/core';
import { ReplaySubject } from 'rxjs';
import { LanguagesApiService } from '@core/i18n/api/languages-api.service';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';

/**
 * The language in which a part of a page shows its multilingual values. A view provides it for its own subtree, so that
 * all values in it switch together.
 */
@Injectable()
export class SelectedReplicationService implements OnDestroy {
  private readonly selection$ = new ReplaySubject<string>(1);

  readonly selectedReplication$ = this.selection$.asObservable();
  /** Asked for once, when the first value offers a choice. */
  readonly availableMultilingualReplicationDefinitions$ = inject(LanguagesApiService)
    .getMultilingualReplicationDefinitions()
    .pipe(shareUntilDestroyed());

  selectReplication(replicationId: string): void {
    this.selection$.next(replicationId);
  }

  ngOnDestroy(): void {
    this.selection$.complete();
  }
}
