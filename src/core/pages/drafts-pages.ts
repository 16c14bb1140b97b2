import { type PageDescriptors, pageIdsOf } from './page-descriptor';

export const DRAFTS_PAGES = {
  draftsReferenceTypeIndexPage: {
    id: 'draftsReferenceTypeIndexPage',
    relativePath: 'drafts/:draftReferenceType',
    paramValidators: { draftReferenceType: (type) => type === 'posts' },
  },
} as const satisfies PageDescriptors;

export const DRAFTS_PAGE_IDS = pageIdsOf(DRAFTS_PAGES);
