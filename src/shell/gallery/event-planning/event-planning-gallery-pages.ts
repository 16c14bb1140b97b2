import type { GalleryPage } from '../gallery-page';

export const EVENT_PLANNING_GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'event-planning',
    title: 'Planning events',
    load: () => import('./event-planning.page').then((m) => m.EventPlanningPage),
  },
];
