import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How a phone shows members. */
export const touchMemberComponentDefinitions: VersatileDefinitions = {
  0: () =>
    import('@features/members/author/member-author-item.component').then((m) => ({
      component: m.MemberAuthorItemComponent,
    })),
  1: () =>
    import('@features/members/membership-card/touch-membership-card.component').then((m) => ({
      component: m.TouchMembershipCardComponent,
    })),
  2: () => import('@features/members/list/members-list.component').then((m) => ({ component: m.MembersListComponent })),
};
