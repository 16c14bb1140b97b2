import { ContentMeta } from './content-meta';
import { Post } from './post';
import { PostAttachment } from './post-attachment';
import { PostComment } from './post-comment';
import { PostVote } from './post-vote';

const poll = (choice_limit: number | null, voted: number[]) =>
  new Post({
    type: 'survey',
    choice_limit,
    survey_choices: [
      { id: 1, votes_count: 5 },
      { id: 2, votes_count: 3 },
      { id: 3, votes_count: null },
    ],
    my_votes: voted.map((post_choice_id) => ({ id: 100 + post_choice_id, post_choice_id })),
  });
const votedIn = (post: Post) => post.my_votes?.map(({ post_choice_id }) => post_choice_id);
const countsOf = (post: Post) => post.survey_choices?.map(({ votes_count }) => votes_count);

describe('a post', () => {
  it('is written in full when it is new, and only as far as it has changed later', () => {
    expect(new Post().inCreateFormat).toEqual({
      type: '',
      is_pinned: false,
      title: null,
      can_vote_until: null,
      training_group_ids: [],
      attachments: [],
      images: [],
      team_ids: [],
      notify: false,
      with_survey: false,
      choice_limit: null,
      comments_enabled: true,
    });
    for (const change of [
      { is_pinned: true },
      { comments_enabled: false },
      { notify: true },
      { can_vote_until: null },
    ]) {
      expect(new Post({ id: 14, ...change }).inUpdateFormat).toEqual(change);
    }
  });

  it.each([
    [{}, 'navigation-menu-vertical'],
    [{ is_pinned: true, was_seen_by_me: null }, 'pin'],
    [{ is_pinned: true, was_seen_by_me: false }, 'app-attention-new-post'],
  ])('with %o has the icon %s', (data, icon) => {
    expect(new Post(data).menuIconName).toBe(icon);
  });

  it.each([
    ['moves the only vote', 1, [1], 2, [2], [4, 4, 0]],
    ['adds a vote without a limit', null, [1], 3, [1, 3], [5, 3, 1]],
    ['adds a vote up to the limit', 2, [1], 2, [1, 2], [5, 4, 0]],
  ])('%s', (_, limit, voted, wished, votes, counts) => {
    const post = poll(limit, voted);
    const choice = post.survey_choices?.find(({ id }) => id === wished);
    const replaced = choice && post.getVoteOrLast(choice);
    post.vote(new PostVote({ id: 9, post_choice_id: wished }), replaced);
    expect([votedIn(post), countsOf(post)]).toEqual([votes, counts]);
    post.unvote(new PostVote({ post_choice_id: wished }));
    expect(votedIn(post)).not.toContain(wished);
    expect(post.surveyVotesCount).toBe(counts.reduce((sum, count) => sum + count) - 1);
  });

  it('knows when no further vote is possible', () => {
    const limits = [null, 0, 1, 2].map((limit) => poll(limit, [1]).isChoiceLimitExceeded);
    expect(limits).toEqual([false, true, true, false]);
    expect([undefined, '2020-01-01 10:00:00'].map((end) => new Post({ can_vote_until: end }).isSurveyExpired)).toEqual([
      false,
      true,
    ]);
  });

  it('keeps everything when it is copied', () => {
    const preview_url = { sm: 'https://video.example/s.jpg' };
    const post = new Post({
      created_at: '2026-12-30 18:00:00',
      attachments: [{ id: 1, type: 'file' }],
      content_meta: [{ id: 'a', type: 'video', subtype: 'vimeo', payload: { name: 'Final', preview_url } }],
      _permissions: { basic: { pin: true } },
    });
    const copy = new Post({ ...post });
    expect(copy).toEqual(post);
    expect(copy.content_meta?.[0].payload?.hasPreview).toBe(true);
    expect(copy.content_meta?.[0].subTypeText).toBe('vimeo');
    expect(new ContentMeta({ type: 'map', payload: {} }).payload).toBeUndefined();
  });

  it('speaks of attachments as the upload control does', () => {
    const attachment = new PostAttachment();
    const types = [8, 15, 3].map((type) => {
      attachment.setFileType(type);
      return [attachment.type, attachment.getFileType()];
    });
    expect(types).toEqual([
      ['document', 8],
      ['file', 15],
      ['document', 8],
    ]);
  });

  it('has comments that know it by a common name', () => {
    const comment = new PostComment({ base_entity_id: 12, responses: [{ id: 2 }] });
    expect([comment.post_id, comment.responses?.[0].responses]).toEqual([12, null]);
    expect(new PostComment(comment).base_entity_id).toBe(12);
    expect(comment.inCreateFormat).toEqual({ parent_id: null, post_id: 12 });
  });
});
