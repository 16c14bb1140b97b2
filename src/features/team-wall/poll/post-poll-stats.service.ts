import { Injectable, Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, from, switchMap } from 'rxjs';
import { type DialogRef, DialogService } from '@core/platform/dialog.service';
import type { Post } from '../records/post';

/** Opens the results of a poll over the page that shows it. */
@Injectable()
export class PostPollStatsService {
  private readonly dialogs = inject(DialogService);
  private readonly injector = inject(Injector);
  private readonly translations = inject(TranslocoService);

  openPostPollStatsDialog(post: Post, presentingElement?: HTMLElement): Observable<DialogRef> {
    return from(import('./post-poll-stats.component')).pipe(
      switchMap(({ PostPollStatsComponent }) =>
        this.dialogs.openDialog<unknown>({
          title$: this.translations.selectTranslate('modules.posts/surveys.actions.show_stats.val'),
          componentData: { standaloneComponent: PostPollStatsComponent, parentInjector: this.injector },
          componentParams: { post },
          presentingElement,
        }),
      ),
    );
  }
}
