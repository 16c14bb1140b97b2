import type { GalleryPage } from '../gallery-page';

export const TEAMS_GALLERY_PAGES: readonly GalleryPage[] = [
  { id: 'seasons', title: 'Seasons', load: () => import('./seasons.page').then((m) => m.SeasonsPage) },
  {
    id: 'team-chooser',
    title: 'Team chooser',
    load: () => import('./team-chooser.page').then((m) => m.TeamChooserPage),
  },
  {
    id: 'team-selectors',
    title: 'Selects for teams',
    load: () => import('./team-selectors.page').then((m) => m.TeamSelectorsPage),
  },
];
