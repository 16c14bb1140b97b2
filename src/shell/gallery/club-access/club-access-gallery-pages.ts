export const CLUB_ACCESS_GALLERY_PAGES = [
  { id: 'clubs', title: 'Clubs', load: () => import('./clubs.page').then((m) => m.ClubsPage) },
  {
    id: 'signing-in',
    title: 'Signing in',
    load: () => import('./signing-in.page').then((m) => m.SigningInPage),
  },
];
