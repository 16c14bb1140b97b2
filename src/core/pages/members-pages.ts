import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

export const MEMBERS_PAGES = {
  generalMemberProfile: { id: 'modules.members.pages/general_member_profile.val', relativePath: 'profile' },
  generalMemberProfileUpdate: { id: 'modules.members.pages/general_update_profile.val', relativePath: 'update' },
  generalMemberHealthCheckups: {
    id: 'modules.members.pages/general_medical_checkup.val',
    relativePath: 'health-checkup',
  },
  generalMemberFiles: { id: 'modules.members.pages/general_files_index.val', relativePath: 'files' },
  generalMemberConsents: { id: 'modules.members.pages/general_consents_index.val', relativePath: 'consents' },
  guardMemberDataCheck: {
    id: 'modules.members.pages/guard_personal_data_check.val',
    relativePath: 'member-data-check',
  },
  guardMemberConsents: { id: 'modules.members.pages/guard_consents_index.val', relativePath: 'consents' },
  guardChooseMember: { id: 'modules.members.pages/guard_choose_member.val', relativePath: 'choose-member' },
  managementMembersIndex: { id: 'modules.members.pages/management_members_index.val', relativePath: 'members' },
  managementMembersRepresentatives: {
    id: 'modules.members.pages/management_representatives.val',
    relativePath: 'representatives',
  },
  managementMemberDetail: {
    id: 'modules.members.pages/management_member_detail.val',
    relativePath: ':memberId',
    paramValidators: { memberId: RouteParamValidators.positiveNumber },
  },
} as const satisfies PageDescriptors;

export const MEMBERS_PAGE_IDS = pageIdsOf(MEMBERS_PAGES);
