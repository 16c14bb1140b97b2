import type { Routes } from '@angular/router';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';
import { featureToCome } from '../feature-to-come';
import { ChooseMemberGuard } from './choose-member.guard';
import { ConsentsGuardPageGuard } from './consents-guard-page.guard';
import { NotActiveMemberGuard } from './not-active-member.guard';
import { PersonalDataCheckInvalidGuard } from './personal-data-check-invalid.guard';

const guardedBy = (...guards: NonNullable<Routes[number]['canActivate']>) => ({
  canActivate: guards,
  canActivateChild: guards,
});

/** What holds a member back before the club's pages open; each page opens only while it has something to do. */
export const memberGuardsRoutes: Routes = [
  {
    path: '',
    providers: [NotActiveMemberGuard, PersonalDataCheckInvalidGuard, ConsentsGuardPageGuard],
    children: [
      { path: '', pathMatch: 'full', redirectTo: MEMBERS_PAGES.guardChooseMember.relativePath },
      {
        ...lazyComponentPageRoute(MEMBERS_PAGES.guardChooseMember, () =>
          import('@features/club-access/pages/choose-member-guard-page.component').then(
            (m) => m.ChooseMemberGuardPageComponent,
          ),
        ),
        ...guardedBy(NotActiveMemberGuard),
      },
      {
        ...featureToCome(MEMBERS_PAGES.guardMemberDataCheck),
        ...guardedBy(ChooseMemberGuard, PersonalDataCheckInvalidGuard),
      },
      { ...featureToCome(MEMBERS_PAGES.guardMemberConsents), ...guardedBy(ChooseMemberGuard, ConsentsGuardPageGuard) },
    ],
  },
];
