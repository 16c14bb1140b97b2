import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { isIos } from '@core/lib/is-ios';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { SECRETARIAT_REQUESTS_PAGE_IDS } from '@core/pages/secretariat-requests-pages';
import { activeMemberId } from '@features/members/active-member-id';
import { ownMember } from './own-member';
import { AttendanceTileComponent } from './tiles/attendance-tile.component';
import { CheckupTileComponent } from './tiles/checkup-tile.component';
import { PaymentsTileComponent } from './tiles/payments-tile.component';
import { RequestsTileComponent } from './tiles/requests-tile.component';

/**
 * What is due, at a glance. Each tile comes, fails and reloads alone. The row keeps its height whatever comes, so that
 * nothing below it moves under a finger.
 */
@Component({
  selector: 'qor-dashboard-buttons-menu',
  imports: [AttendanceTileComponent, CheckupTileComponent, PaymentsTileComponent, RequestsTileComponent],
  template: `
    @if (memberId() && hasPages()) {
      <nav class="card" [class.ios]="isIos" [class.lost]="member.hasFailed() && !member.value()">
        <qor-payments-tile [member]="member.value()" />
        <qor-checkup-tile [member]="member.value()" />
        <qor-requests-tile />
        <qor-attendance-tile />
      </nav>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    nav {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(4.25rem, 1fr));
      min-height: 84px;
      border-radius: var(--qor-radius-m);
      overflow: hidden;

      &.ios {
        border-radius: var(--qor-radius-l);
      }

      /* Without the member's own record the figures say nothing. */
      &.lost {
        visibility: hidden;
      }

      > * {
        display: grid;
        box-shadow: -1px 0 0 var(--theme-line);
      }

      > :empty {
        display: none;
      }
    }
  `,
})
export class DashboardButtonsMenuComponent {
  protected readonly isIos = isIos();
  protected readonly memberId = activeMemberId();
  /** Everything on the dashboard that is about the member shares it. */
  readonly member = ownMember();

  protected readonly hasPages = toSignal(
    inject(PagesRegisterService)
      .getPages(
        PAYMENTS_PAGE_IDS.generalPaymentsIndex,
        MEMBERS_PAGE_IDS.generalMemberHealthCheckups,
        SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestsIndex,
        EVENTS_PAGES.generalPurposeEventsIndex,
      )
      .pipe(map((pages) => pages.length > 0)),
  );
}
