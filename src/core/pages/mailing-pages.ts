import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

export const MAILING_PAGES = {
  generalMailingMessagesIndex: {
    id: 'modules.mailing.pages/general_mailing_messages_index.val',
    relativePath: 'mailing',
  },
  generalMailingMessageDetail: {
    id: 'modules.mailing.pages/general_mailing_message_detail.val',
    relativePath: ':mailingMessageId',
    paramValidators: {
      mailingMessageId: RouteParamValidators.or([RouteParamValidators.positiveNumber, (id) => id === 'index']),
    },
  },
} as const satisfies PageDescriptors;

export const MAILING_PAGE_IDS = pageIdsOf(MAILING_PAGES);
