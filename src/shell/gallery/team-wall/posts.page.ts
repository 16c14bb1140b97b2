import { Component } from '@angular/core';
import { DraftsApiModule } from '@features/team-wall/drafts/drafts-api.module';
import { PostDraftComponent } from '@features/team-wall/drafts/post-draft.component';
import { TouchPostComponent } from '@features/team-wall/post/touch-post.component';
import { Draft } from '@features/team-wall/records/draft';
import { Post } from '@features/team-wall/records/post';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const BASE = {
  id: 19,
  team_id: 5,
  author: { type: 4, name: 'Max Hartley', member_id: 101 },
  created_at: '2026-12-30 18:40:00',
  comments_enabled: true,
  comments_count: 3,
  _permissions: { basic: { read: true, 'create:74': true, 'read:74': true, 'view-statistics': true } },
};
const IMAGES = Array.from({ length: 9 }, (_, position) => ({ id: position, image_id: 11 + position, position }));
const POLL = {
  type: 'survey',
  title: 'Pizza on Friday',
  content: '<p>Tick everything that your daughter would eat.</p>',
  survey_choices: [
    { id: 190, label: 'Margherita', votes_count: 11 },
    { id: 191, label: 'Four cheeses, of which nobody can name more than three', votes_count: 8 },
    { id: 192, label: 'The one with pineapple', votes_count: 0 },
  ],
  my_votes: [{ id: 1, post_choice_id: 190 }],
};
const VIDEO = {
  id: 'video-1',
  type: 'video',
  subtype: 'youtube',
  payload: { id: '1', link_url: 'https://video.example/1', name: 'Near post', channel_name: 'Matchday Channel' },
};

const POSTS: Readonly<Record<string, object>> = {
  'New, with pictures': {
    title: 'Saturday, in nine pictures',
    content: '<p>I took about four hundred, these are the sharp ones.</p>',
    images: IMAGES,
    was_seen_by_me: false,
    notified_at: '2026-12-30 18:40:00',
  },
  'Pinned, changed, for some groups, with attachments': {
    content: '<p>On Thursday we begin <strong>half an hour earlier</strong>.</p><ul><li>Old trousers</li></ul>',
    is_pinned: true,
    training_group_ids: [1, 2],
    content_updated_at: '2026-12-30 19:00:00',
    attachments: [{ id: 1, type: 'file', relation_id: 1, name: 'Plan', filename: 'plan.pdf' }],
  },
  'A poll with several answers': POLL,
  'A poll with one answer': { ...POLL, choice_limit: 1, can_vote_until: '2040-01-01 20:00:00' },
  'A poll that has ended': { ...POLL, can_vote_until: '2026-12-31 20:00:00' },
  'A video': {
    author: { type: 2, name: 'Susan Marsh', member_id: 275, member_name: 'Grace Marsh' },
    content: '<p>Watch <a href="https://video.example/1" data-meta-id="video-1">this</a></p>',
    content_meta: [VIDEO],
    comments_enabled: false,
  },
};

@Component({
  selector: 'qor-gallery-posts',
  imports: [DraftsApiModule, GalleryExampleComponent, TouchPostComponent, PostDraftComponent],
  template: `
    @for (one of posts; track one.name) {
      <qor-gallery-example [heading]="one.name">
        <qor-touch-post teamPostDetailPageLink="/gallery/posts" [post]="one.post" />
      </qor-gallery-example>
    }
    <qor-gallery-example heading="Found by a search">
      <qor-touch-post teamPostDetailPageLink="/gallery/posts" [isSearchVariant]="true" [post]="posts[0].post" />
    </qor-gallery-example>
    <qor-gallery-example heading="Begun">
      <qor-post-draft [draft]="draft" />
    </qor-gallery-example>
  `,
})
export class PostsPage {
  protected readonly posts = Object.entries(POSTS).map(([name, post]) => ({
    name,
    post: new Post({ ...BASE, ...post }),
  }));
  protected readonly draft = new Draft({
    id: 1,
    payload: {
      title: 'Who brings what on Sunday?',
      content: '<p>I have the coffee.</p>',
      choices: ['Rolls', 'Cheese'],
    },
  });
}
