import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

export const MEMBER_INVITATION_PAGES = {
  invitationDetail: {
    id: 'modules.auth.pages/member_invitation.val',
    relativePath: 'invitation/:token',
    paramValidators: { token: RouteParamValidators.token },
  },
} as const satisfies PageDescriptors;

export const MemberInvitationPageIds = pageIdsOf(MEMBER_INVITATION_PAGES);
