/** What a link opens, as the platform's link generator codes it. */
export enum ShortLinkActionId {
  generalBoardPostDetail = 'gbpd',
  generalPaymentDetail = 'gpd',
  generalPaymentServiceConfirmation = 'gpsc',
  generalEventDetail = 'ged',
  generalHealthCheckupNew = 'ghcn',
  publicConsentConfirmation = 'pcc',
  publicMemberInvitationConsumption = 'pmic',
  generalSecretariatRequestsIndex = 'gsri',
  managementSecretariatRequestDetail = 'msrd',
  generalMemberFileDetail = 'gmfd',
}

/** Where a value goes: into a placeholder of the route, or into its query. */
export type ShortLinkParamTarget = { variableName: string } | { parameterName: string };

type ByAction<T> = Readonly<Record<ShortLinkActionId, T>>;

export const SHORT_LINK_ACTION_ROUTES: ByAction<string> = {
  gbpd: '/in-club/teams/:teamId/posts/:postId',
  gpd: '/in-club/profile-settings/payments/:paymentId',
  gpsc: '/in-club/profile-settings/payments/:paymentId',
  ged: '/in-club/show-event/:eventId',
  ghcn: '/in-club/profile-settings/profile/health-checkup',
  pcc: '/in-club/consent-verification/:token',
  pmic: '/invitation/:token',
  gsri: '/in-club/profile-settings/secretariat-requests',
  msrd: '/in-club/profile-settings/secretariat-requests/:secretariatRequestId',
  gmfd: '/in-club/profile-settings/profile/files',
};

/** What the positional parameters of a link are, in their order. */
export const SHORT_LINK_ACTION_PARAMS: ByAction<readonly ShortLinkParamTarget[]> = {
  gbpd: [{ variableName: 'teamId' }, { variableName: 'postId' }],
  gpd: [{ variableName: 'paymentId' }],
  gpsc: [{ variableName: 'paymentId' }, { parameterName: 'payment-service-request' }],
  ged: [{ variableName: 'eventId' }],
  ghcn: [],
  pcc: [{ variableName: 'token' }],
  pmic: [{ variableName: 'token' }, { parameterName: 'pin' }],
  gsri: [],
  msrd: [{ variableName: 'secretariatRequestId' }],
  gmfd: [],
};

/** Query parameters that are filled from the link's own fields of the same name. */
export const SHORT_LINK_EXTRA_PARAMS: Partial<ByAction<readonly ('clubId' | 'clubUUID')[]>> = {
  pmic: ['clubId', 'clubUUID'],
};

/** Opened without a login. */
export const SHORT_LINK_LOGINLESS_ACTIONS: readonly ShortLinkActionId[] = [
  ShortLinkActionId.publicMemberInvitationConsumption,
];
