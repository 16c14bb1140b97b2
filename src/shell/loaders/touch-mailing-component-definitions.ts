import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** By the numbers of `VERSATILE_MAILING_COMPONENT_DEFINITIONS`. */
export const touchMailingComponentDefinitions: VersatileDefinitions = {
  0: () =>
    import('@features/inbox/mailing/message/mailing-message-item.component').then((m) => ({
      component: m.MailingMessageItemComponent,
    })),
  1: () =>
    import('@features/inbox/mailing/message/mailing-attachments-list.component').then((m) => ({
      component: m.MailingAttachmentsListComponent,
    })),
};
