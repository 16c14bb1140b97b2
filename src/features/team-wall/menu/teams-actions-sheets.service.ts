import { Injectable, Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import { ActionMenuService } from '@kit/action-sheet/action-menu.service';
import { PostPollStatsService } from '../poll/post-poll-stats.service';
import type { Post } from '../records/post';
import { POST_DEFAULT_RELATIONS } from '../records/post-relations';
import { PostDropdownService, type PostMenuAction } from './post-dropdown.service';

/** The menu of a post, at the bottom of the screen. */
@Injectable()
export class TeamsActionsSheetsService {
  private readonly injector = inject(Injector);
  private readonly menus = inject(ActionMenuService);
  private readonly dropdown = inject(PostDropdownService);
  private readonly pollStats = inject(PostPollStatsService);
  private readonly translations = inject(TranslocoService);

  /** Where the post is shown, its deletion leads away by itself. */
  createPostMenuButtons(post: Post, presentingElement?: HTMLElement): PostMenuAction[] {
    return this.dropdown.getPostActions({
      post,
      presentingElement,
      injector: this.injector,
      postUpdateRelations: POST_DEFAULT_RELATIONS,
      openPollStats: () => this.pollStats.openPostPollStatsDialog(post, presentingElement).subscribe(),
    });
  }

  openPostMenu(post: Post, presentingElement?: HTMLElement): Observable<void> {
    const header = post.title || this.translations.translate<string>('modules.teams/labels.post.val');
    const buttons = this.createPostMenuButtons(post, presentingElement);
    return this.menus.open(
      header,
      buttons.map(({ title, isDanger, action }) => ({ title, isDanger, run: action })),
      'shared/actions.back.val',
    );
  }

  canOpenPostMenu(post: Post): boolean {
    return this.createPostMenuButtons(post).length > 0;
  }
}
