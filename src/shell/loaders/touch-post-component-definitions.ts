import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** By the numbers of `VERSATILE_POST_COMPONENT_DEFINITIONS`. */
export const touchPostComponentDefinitions: VersatileDefinitions = {
  0: () => import('@features/team-wall/post/touch-post.component').then((m) => ({ component: m.TouchPostComponent })),
  2: () =>
    import('@features/team-wall/list/touch-posts-list.component').then((m) => ({
      component: m.TouchPostsListComponent,
    })),
  3: () =>
    import('@features/team-wall/searchbar/touch-post-searchbar.component').then((m) => ({
      component: m.TouchPostSearchbarComponent,
    })),
};
