export const EVENTS_GALLERY_PAGES = [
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
];
