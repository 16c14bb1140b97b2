import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

export const DOCUMENTS_PAGES = {
  generalDocumentsIndex: { id: 'modules.documents.pages/general_documents_index.val', relativePath: 'documents' },
  generalDocumentDetail: {
    id: 'modules.documents.pages/general_document_detail.val',
    relativePath: ':documentId',
    paramValidators: { documentId: RouteParamValidators.positiveNumber },
  },
} as const satisfies PageDescriptors;

export const DOCUMENTS_PAGE_IDS = pageIdsOf(DOCUMENTS_PAGES);
