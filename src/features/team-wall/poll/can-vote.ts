import type { Post } from '../records/post';
import type { PostChoice } from '../records/post-choice';

/** Whether a tap on the answer would do something: give a vote, move the only one, or take one back. */
export function canVote(choice: PostChoice, post: Post): boolean {
  if (post.isSurveyExpired) return false;
  return !post.isChoiceLimitExceeded || post.choice_limit === 1 || post.alreadyVotedFor(choice);
}
