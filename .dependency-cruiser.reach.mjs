import layers from './.dependency-cruiser.mjs';

/** Read by the build and by journeys. */
const READ_ELSEWHERE = [
  'src/shell/device/demo/demo-phone.ts',
  'src/shell/links/build-short-link-path.ts',
  'src/ui-kit/color-scheme/default-color-scheme-css.ts',
];

/** Asked for by the app's design, though no page needs them yet. */
const WAITING = [
  'src/core/files/browser-file-download.service.ts',
  'src/core/i18n/link-target.ts',
  'src/core/i18n/parse-markup.ts',
  'src/core/i18n/translated-markup.component.ts',
  'src/core/lib/any-true.ts',
  'src/core/lib/base-data.component.ts',
  'src/core/lib/compare-values.ts',
  'src/core/lib/invert-record.ts',
  'src/core/lib/pluck-path.ts',
  'src/core/lib/when-finished.ts',
  'src/core/records/user-view-record.ts',
  'src/core/values/date-format.ts',
  'src/data-grid/add-ons/base/addons-renderer.component.ts',
  'src/forms/controls/base/base-control-value-accessor.component.ts',
  'src/session/browser-auth/auth.module.ts',
  'src/session/browser-auth/browser-auth.service.ts',
  'src/session/browser-auth/cookie-auth-tokens-storage.ts',
  'src/session/browser-auth/cookie-store.service.ts',
  'src/session/browser-auth/latest-member-cookie-auth-tokens-storage.ts',
  'src/session/browser-auth/public-signup-participant-token-storage.ts',
  'src/session/permissions/as-object-permissions-query.pipe.ts',
  'src/ui-kit/dropdown/context-dropdown.directive.ts',
  'src/ui-kit/join/join.pipe.ts',
  'src/ui-kit/pipes/as-async.pipe.ts',
  'src/ui-kit/pipes/generic-pipes.module.ts',
  'src/ui-kit/pipes/includes.pipe.ts',
  'src/ui-kit/pipes/is-standalone-component.pipe.ts',
  'src/ui-kit/pipes/trim.pipe.ts',
];

const patternOf = (file) => `^${file}$`;

/** Which files of the ground no page leads to. A feature's own are its engineers' business while it is being built. */
export default {
  forbidden: [
    {
      name: 'waits-no-longer',
      comment: 'A page needs this file by now: strike it out of WAITING.',
      severity: 'error',
      from: { path: '^src/main(\\.demo)?\\.ts$' },
      to: { path: WAITING.map(patternOf), reachable: true },
    },
    {
      name: 'nothing-reaches-it',
      comment: 'No page of the app or its gallery leads to this file: use it, or let it go.',
      severity: 'error',
      from: { path: '^src/main(\\.demo)?\\.ts$' },
      to: {
        path: '^src/',
        pathNot: [
          '^src/(features|environments)/|^src/(main|main\\.demo|test-setup)\\.ts$|/testing/|\\.bench\\.ts$',
          ...[...READ_ELSEWHERE, ...WAITING].map(patternOf),
        ],
        reachable: false,
      },
    },
  ],
  options: layers.options,
};
