import type { IllustrationName } from '@core/graphics/illustration-name';

/** What is shown in place of the steps when they lead nowhere. */
export interface InvitationStatus {
  title?: string;
  /** In place of the title, what the gateway says. */
  message?: string | null;
  subTitle: string;
  illustration: IllustrationName;
  actionLabel: string;
}

const GO_HOME = 'shared/actions.go_to_home_page.val';

export const INVITATION_STATUSES = {
  tokenExpired: {
    subTitle: 'modules.members/invitation_states.labels.token_expired.desc',
    illustration: 'invitation-expired',
    actionLabel: 'modules.members/invitations.actions.request_renew.val',
  },
  tokenRenewalSucceed: {
    title: 'modules.members/invitation_states.labels.token_renewal_succeed.val',
    subTitle: 'modules.members/invitation_states.labels.token_renewal_succeed.desc',
    illustration: 'tarnfold_streamline_illustrations_thumb_up',
    actionLabel: GO_HOME,
  },
  tokenRenewalFailed: {
    subTitle: 'modules.members/invitation_states.labels.token_renewal_failed.desc',
    illustration: 'server-error',
    actionLabel: GO_HOME,
  },
  alreadyConsumed: {
    title: 'modules.members/invitation_states.labels.already_consumed.val',
    subTitle: 'modules.members/invitation_states.labels.already_consumed.desc',
    illustration: 'invitation-used',
    actionLabel: GO_HOME,
  },
  doesNotExist: {
    title: 'modules.members/invitation_states.labels.does_not_exist.val',
    subTitle: 'modules.members/invitation_states.labels.does_not_exist.desc',
    illustration: 'invitation-none',
    actionLabel: GO_HOME,
  },
} as const satisfies Record<string, InvitationStatus>;
