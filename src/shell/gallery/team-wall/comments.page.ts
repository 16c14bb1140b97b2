import { Component } from '@angular/core';
import { TeamPostCommentsListComponent } from '@features/team-wall/comments/team-post-comments-list.component';
import { Post } from '@features/team-wall/records/post';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const _permissions = { basic: { read: true, manage: true, 'toggle-comments': true } };

@Component({
  selector: 'qor-gallery-comments',
  imports: [GalleryExampleComponent, TeamPostCommentsListComponent],
  template: `
    <qor-gallery-example heading="A discussion">
      <qor-team-post-comments-list [post]="discussed" />
    </qor-gallery-example>
    <qor-gallery-example heading="Nothing said yet">
      <qor-team-post-comments-list [post]="quiet" />
    </qor-gallery-example>
    <qor-gallery-example heading="Closed, for somebody who may open them">
      <qor-team-post-comments-list [post]="closed" />
    </qor-gallery-example>
  `,
})
export class CommentsPage {
  protected readonly discussed = new Post({ id: 20, comments_count: 13, comments_enabled: true, _permissions });
  protected readonly quiet = new Post({ id: 21, comments_count: 0, comments_enabled: true, _permissions });
  protected readonly closed = new Post({ id: 23, comments_count: 0, comments_enabled: false, _permissions });
}
