/** Who reads a new comment, and who hears of it. */
export enum CommentProperty {
  all = 'all',
  allWithoutNotification = 'allWithoutNotification',
  private = 'private',
}

export interface NewReply {
  content: string;
  is_visible: boolean;
  notify: boolean;
}

export const toNewReply = (content: string, property: CommentProperty): NewReply => ({
  content,
  is_visible: property !== CommentProperty.private,
  notify: property !== CommentProperty.allWithoutNotification,
});

/** Translation keys: the name of the choice, and what follows from it where that isn't obvious. */
export const COMMENT_PROPERTY_TEXTS: Readonly<Record<CommentProperty, { label: string; hint?: string }>> = {
  [CommentProperty.all]: { label: 'modules.comments/labels.visible_to_all.val' },
  [CommentProperty.allWithoutNotification]: {
    label: 'modules.comments/labels.send_without_notification.val',
    hint: 'modules.comments/labels.send_without_notification.desc',
  },
  [CommentProperty.private]: {
    label: 'modules.comments/labels.visible_to_organizers.val',
    hint: 'modules.comments/labels.visible_to_organizers.desc',
  },
};
