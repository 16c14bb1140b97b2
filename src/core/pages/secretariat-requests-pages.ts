import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

export const SECRETARIAT_REQUESTS_PAGES = {
  generalSecretariatRequestsIndex: {
    id: 'modules.secretariat_requests.pages/general_secretariat_requests_index.val',
    relativePath: 'secretariat-requests',
  },
  generalSecretariatRequestDetail: {
    id: 'modules.secretariat_requests.pages/general_request_detail.val',
    relativePath: ':requestId',
    paramValidators: { requestId: RouteParamValidators.positiveNumber },
  },
} as const satisfies PageDescriptors;

/** Pages of club administration, which this app doesn't have. */
const MANAGEMENT_PAGE_IDS = {
  managementSecretariatRequestsIndex: 'modules.secretariat_requests.pages/management_secretariat_requests_index.val',
  managementSecretariatRequestDetail: 'modules.secretariat_requests.pages/management_request_detail.val',
} as const;

export const SECRETARIAT_REQUESTS_PAGE_IDS = { ...pageIdsOf(SECRETARIAT_REQUESTS_PAGES), ...MANAGEMENT_PAGE_IDS };
