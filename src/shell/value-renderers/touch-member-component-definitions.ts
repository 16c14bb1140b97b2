import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How a phone shows members. */
export const touchMemberComponentDefinitions: VersatileDefinitions = {
  0: () =>
    import('@features/members/author/member-author-item.component').then((m) => ({
      component: m.MemberAuthorItemComponent,
    })),
};
