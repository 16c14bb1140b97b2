import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** Consents belong to the members. */
export const consentControlDefinitions: VersatileDefinitions = {
  0: () =>
    import('@features/members/consents/consent-control.component').then((m) => ({
      component: m.ConsentControlComponent,
    })),
};
