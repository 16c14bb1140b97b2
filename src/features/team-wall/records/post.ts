import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { BoardAuthor } from '@core/values/board-author';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { User } from '@core/values/user';
import { Member } from '@features/members/records/member';
import { BaseDraftEntityWithPermissions } from './base-draft-entity-with-permissions';
import { ContentMeta } from './content-meta';
import { PostAttachment, PostAttachmentType } from './post-attachment';
import { PostChoice } from './post-choice';
import { PostImage } from './post-image';
import { PostType } from './post-type';
import { PostVote } from './post-vote';

/** What somebody has written on the wall of a team. */
export class Post extends BaseDraftEntityWithPermissions {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.post;

  @Field('Number') id!: number;
  @FieldInCreateFormat('') @Field('String') type?: PostType | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_pinned?: boolean | null;
  @Field('Number') member_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') title?: string | null;
  /** HTML. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') content?: string | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('Number') team_id?: number | null;
  @Field('Number') training_group_id?: number | null;
  /** The answers of a new poll; the gateway makes `survey_choices` of them. */
  @FieldInCreateFormat() @Field('Array') choices?: string[] | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') content_updated_at?: Date | null;
  /** Null: the poll has no end. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') can_vote_until?: Date | null;
  @Field('DateTime') notified_at?: Date | null;
  @FieldInCreateFormat([]) @Field('Array') training_group_ids?: number[] | null;
  @Field(BoardAuthor) author?: BoardAuthor | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field([PostAttachment]) attachments?: PostAttachment[] | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field([PostImage]) images?: PostImage[] | null;
  /** Each of these teams gets a post of its own. */
  @FieldInCreateFormat([]) @Field('Array') team_ids?: number[] | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') notify?: boolean | null;
  @FieldInCreateFormat(false) @Field('Boolean') with_survey?: boolean | null;
  /** How many answers one member may choose; null: all. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') choice_limit?: number | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') comments_enabled?: boolean | null;
  @Field(() => Member) member?: Member | null;
  @Field(User) user?: User | null;
  @Field('Number') comments_count?: number | null;
  @Field([PostChoice]) survey_choices?: PostChoice[] | null;
  /** Of the acting member. */
  @Field([PostVote]) my_votes?: PostVote[] | null;
  @Field('Number') user_views_count?: number | null;
  @Field('Number') member_views_count?: number | null;
  @Field('Boolean') was_seen_by_me?: boolean | null;
  @Field([ContentMeta]) content_meta?: ContentMeta[] | null;
  @Field('String') share_link?: string | null;

  get fileAttachments(): PostAttachment[] {
    return (this.attachments ?? []).filter(({ type }) => type === PostAttachmentType.file);
  }

  get documentAttachments(): PostAttachment[] {
    return (this.attachments ?? []).filter(({ type }) => type === PostAttachmentType.document);
  }

  /** A post that says nothing about it counts as read. */
  get isUnread(): boolean {
    return this.was_seen_by_me === false;
  }

  get menuIconName(): IconName {
    if (this.isUnread) return 'app-attention-new-post';
    return this.is_pinned ? 'pin' : 'navigation-menu-vertical';
  }

  get hasPoll(): boolean {
    return this.type === PostType.survey;
  }

  get isSurveyExpired(): boolean {
    return !!this.can_vote_until && this.can_vote_until.getTime() < Date.now();
  }

  get surveyVotesCount(): number {
    return (this.survey_choices ?? []).reduce((sum, { votes_count }) => sum + (votes_count ?? 0), 0);
  }

  get isChoiceLimitExceeded(): boolean {
    return hasReached(this.choice_limit, this.my_votes);
  }

  alreadyVotedFor(choice: PostChoice): boolean {
    return !!this.findVote(choice);
  }

  /** The vote for this answer, or the one that a vote for it would replace. */
  getVoteOrLast(choice: PostChoice): PostVote | undefined {
    return this.findVote(choice) ?? (this.choice_limit === 1 ? this.my_votes?.at(-1) : undefined);
  }

  /** Keeps the books after the gateway has taken a vote. */
  vote(vote: PostVote, replaced?: PostVote): void {
    const votes = this.my_votes ?? [];
    if (!hasReached(this.choice_limit, votes)) this.my_votes = [...votes, vote];
    else if (this.choice_limit === 1) this.my_votes = [vote];
    this.changeCounts((id) => Number(id === vote.post_choice_id) - Number(id === replaced?.post_choice_id));
  }

  unvote(vote: PostVote): void {
    this.my_votes = (this.my_votes ?? []).filter(({ post_choice_id }) => post_choice_id !== vote.post_choice_id);
    this.changeCounts((id) => -Number(id === vote.post_choice_id));
  }

  private findVote(choice: PostChoice): PostVote | undefined {
    return this.my_votes?.find(({ post_choice_id }) => post_choice_id === choice.id);
  }

  private changeCounts(by: (choiceId: number) => number): void {
    this.survey_choices = (this.survey_choices ?? []).map(
      (choice) => new PostChoice({ ...choice, votes_count: (choice.votes_count ?? 0) + by(choice.id) }),
    );
  }
}

function hasReached(limit: number | null | undefined, votes: readonly PostVote[] | null | undefined): boolean {
  return typeof limit === 'number' && (votes?.length ?? 0) >= limit;
}
