import type { GalleryPage } from '../gallery-page';

export const EVENTS_GALLERY_PAGES: readonly GalleryPage[] = [
  {
    id: 'event-answers',
    title: 'Events and answers',
    load: () => import('./event-answers.page').then((m) => m.EventAnswersPage),
  },
  {
    id: 'event-cards',
    title: 'Events as cards',
    load: () => import('./event-cards.page').then((m) => m.EventCardsPage),
  },
  {
    id: 'event-planning',
    title: 'Planning events',
    load: () => import('./event-planning.page').then((m) => m.EventPlanningPage),
  },
];
