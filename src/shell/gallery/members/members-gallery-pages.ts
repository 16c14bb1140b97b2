export const MEMBERS_GALLERY_PAGES = [
  { id: 'members', title: 'Members and authors', load: () => import('./members.page').then((m) => m.MembersPage) },
  {
    id: 'member-states',
    title: 'States of members',
    load: () => import('./member-states.page').then((m) => m.MemberStatesPage),
  },
  {
    id: 'member-heads',
    title: 'Heads and contacts of members',
    load: () => import('./member-heads.page').then((m) => m.MemberHeadsPage),
  },
  {
    id: 'member-sheet',
    title: "A member's sheet",
    load: () => import('./member-sheet.page').then((m) => m.MemberSheetPage),
  },
  {
    id: 'member-lists',
    title: 'Lists and choice of members',
    load: () => import('./member-lists.page').then((m) => m.MemberListsPage),
  },
  {
    id: 'membership',
    title: 'Membership card and referral',
    load: () => import('./membership.page').then((m) => m.MembershipPage),
  },
  {
    id: 'member-forms',
    title: 'Forms about members, for the office',
    load: () => import('./member-forms.page').then((m) => m.MemberFormsPage),
  },
];
