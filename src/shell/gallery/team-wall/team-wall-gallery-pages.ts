import type { GalleryPage } from '../gallery-page';

export const TEAM_WALL_GALLERY_PAGES: readonly GalleryPage[] = [
  { id: 'posts', title: 'Posts', load: () => import('./posts.page').then((m) => m.PostsPage) },
  { id: 'comments', title: 'Comments', load: () => import('./comments.page').then((m) => m.CommentsPage) },
];
