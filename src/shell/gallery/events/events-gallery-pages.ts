export const EVENTS_GALLERY_PAGES = [
  {
    id: 'event-answers',
    title: 'Events and answers',
    load: () => import('./event-answers.page').then((m) => m.EventAnswersPage),
  },
];
