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
  {
    id: 'teams-in-short',
    title: 'Teams in short',
    load: () => import('./teams-in-short.page').then((m) => m.TeamsInShortPage),
  },
  {
    id: 'team-statistics',
    title: 'Statistics of the teams',
    load: () => import('./team-statistics.page').then((m) => m.TeamStatisticsPage),
  },
];
