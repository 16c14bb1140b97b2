import { Injectable, type OnDestroy } from '@angular/core';
import { Subject } from 'rxjs';
import type { Post } from './records/post';

/** Tells open walls and posts what has happened to posts; nothing is repeated to late listeners. */
@Injectable({ providedIn: 'root' })
export class PostActionsService implements OnDestroy {
  readonly postsCreated = new Subject<Post[]>();
  readonly postsUpdated = new Subject<Post[]>();
  readonly postsDeleted = new Subject<Post[]>();
  /** The id of the team. */
  readonly allTeamPostsMarkedAsRead = new Subject<number>();

  ngOnDestroy(): void {
    this.postsCreated.complete();
    this.postsUpdated.complete();
    this.postsDeleted.complete();
    this.allTeamPostsMarkedAsRead.complete();
  }
}
