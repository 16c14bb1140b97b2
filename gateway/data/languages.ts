import { sharedCollection } from '../core/collection.ts';

/** Languages in which the clubs write texts that exist in several languages. */
export const languages = sharedCollection('languages', () =>
  ['en', 'cs', 'de', 'pl', 'ru', 'sk', 'sl', 'fr', 'uk'].map((id) => ({
    id,
    alpha2: id,
    is_allowed: ['en', 'cs', 'de'].includes(id),
  })),
);
