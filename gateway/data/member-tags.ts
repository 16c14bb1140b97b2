import { collection } from '../core/collection.ts';

/** What the staff mark members with. */
export const memberTags = collection('member-tags', () =>
  ['Goalkeeper', 'Needs a lift', 'Photo ban', 'Vegetarian', 'First aider'].map((name, index) => ({
    id: index + 1,
    name,
    color: ['#0E7490', '#EA9000', '#C2410C', '#17A14E', '#7A4AC0'][index],
  })),
);
