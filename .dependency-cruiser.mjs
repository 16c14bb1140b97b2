/** From the ground up. An import goes down or stays on its floor. */
const FLOORS = ['core', 'session', 'ui-kit', 'forms', 'dynamic-forms', 'data-grid', 'features', 'shell'];

const upwards = FLOORS.slice(0, -1).map((floor, index) => ({
  name: `${floor}-imports-up`,
  comment: 'State what the lower floor needs in core/platform and bind it in shell/.',
  severity: 'error',
  from: { path: `^src/${floor}/`, pathNot: '/records/' },
  to: { path: `^src/(${FLOORS.slice(index + 1).join('|')})/`, pathNot: '/records/' },
}));

export default {
  forbidden: [
    ...upwards,
    {
      name: 'records-know-only-the-ground-floor',
      severity: 'error',
      from: { path: '^src/.*/records/', pathNot: '\\.spec\\.ts$' },
      to: { path: '^src/|^node_modules/(@angular|@ionic)/', pathNot: '^src/core/|/records/' },
    },
    {
      name: 'features-show-no-pages-to-each-other',
      comment: 'Lead there by the id of the page (core/pages), or move what both need into a file of its own.',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: { path: '^src/features/[^/]+/(pages/|.*-page\\.component)', pathNot: '^src/features/$1/' },
    },
    {
      name: 'no-circles',
      comment: 'Only records refer to each other in circles, by function.',
      severity: 'error',
      from: { pathNot: '/records/' },
      to: { circular: true, viaOnly: { pathNot: '/records/' } },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.spec\\.ts$' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.app.json' },
  },
};
