import { layoutRoutes } from '@core/pages/layout-routes';
import { MEMBER_INVITATION_PAGES } from '@core/pages/member-invitation-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';

export const TARNFOLD_MEMBER_APP_INVITATIONS_MODULE_ROUTES = layoutRoutes([
  lazyComponentPageRoute(
    MEMBER_INVITATION_PAGES.invitationDetail,
    () => import('../pages/invitation-page.component').then((m) => m.InvitationPageComponent),
    true,
  ),
]);
