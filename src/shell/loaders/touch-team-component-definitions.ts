import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How a phone shows what has to do with teams. */
export const touchTeamComponentDefinitions: VersatileDefinitions = {
  0: () =>
    import('@features/teams/choosing/team-chooser.module').then((m) => ({
      component: m.TouchTeamChooserComponent,
      module: m.TeamChooserModule,
    })),
};
