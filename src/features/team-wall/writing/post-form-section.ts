import type { TeamConfiguration } from '@features/teams/records/team-configuration';

/** The optional parts of a post. */
export enum PostFormSection {
  survey = 'survey',
  attachments = 'attachments',
  images = 'images',
  notify = 'notify',
  comments = 'comments',
  pin = 'pin',
  documents = 'documents',
}

const FLAGS: Readonly<Record<PostFormSection, keyof TeamConfiguration>> = {
  [PostFormSection.attachments]: 'post_player_attach_files',
  [PostFormSection.documents]: 'post_player_attach_documents',
  [PostFormSection.comments]: 'post_player_comments',
  [PostFormSection.images]: 'post_player_attach_images',
  [PostFormSection.notify]: 'post_player_notify',
  [PostFormSection.survey]: 'post_player_survey',
  [PostFormSection.pin]: 'post_player_pin',
};

/** True: the member manages the posts of the team, and may use everything. */
export type PostingRights = boolean | Partial<TeamConfiguration> | null | undefined;

export function canManageAnySections(rights: PostingRights, sections: readonly PostFormSection[]): boolean {
  if (!rights || typeof rights === 'boolean') return rights === true;
  return sections.some((section) => rights[FLAGS[section]] === true);
}
