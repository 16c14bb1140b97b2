import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { AggregationEntityName } from '@core/api/aggregation-entity-name';
import { AggregationsApiModule } from '@core/api/aggregations-api.module';
import { AggregationsApiService } from '@core/api/aggregations-api.service';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { SECRETARIAT_REQUESTS_PAGE_IDS } from '@core/pages/secretariat-requests-pages';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import {
  SecretariatRequestFilterKind,
  secretariatRequestsFilterByKind,
} from '@features/requests/records/secretariat-requests-filter-by-kind';
import { SecretariatRequestsActionsService } from '@features/requests/secretariat-requests-actions.service';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { ownMemberWithAccessTo } from './own-member-with-access-to';
import { SummaryTileComponent } from './summary-tile.component';

const { unhandled, waitingForMember } = SecretariatRequestFilterKind;

/** How many of the member's requests are open, and whether one of them waits for an answer of theirs. */
@Component({
  selector: 'qor-requests-tile',
  imports: [AggregationsApiModule, SummaryTileComponent, TranslocoPipe],
  template: `
    @if (page(); as page) {
      @let name = 'modules.secretariat_requests/labels.secretariat_requests.val' | transloco;
      @if (counts.value(); as counts) {
        @let open =
          counts.unhandled + ' ' + ('modules.secretariat_requests/labels.secretariat_requests.abbr' | transloco);
        <qor-summary-tile
          icon="app-requests"
          [face]="{ text: counts.unhandled ? open : name, atomType: counts.waitingForMember ? 'warning' : 'medium' }"
          [link]="page.absolutePath"
          [name]="name"
        />
      } @else if (!counts.hasFailed()) {
        <qor-summary-tile icon="app-requests" [link]="page.absolutePath" [name]="name" />
      }
    }
  `,
})
export class RequestsTileComponent {
  private readonly aggregations = inject(AggregationsApiService);

  protected readonly page = toSignal(
    inject(PagesRegisterService).get(SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestsIndex),
  );

  protected readonly counts = keepLoaded({
    params: ownMemberWithAccessTo(REFERENCE_TYPE.secretariatRequest),
    load: (request, memberId) => {
      const ofMember = DataGridFilter.create([['member_id'], FilterOperator.EQUAL, memberId]);
      const count = (kind: SecretariatRequestFilterKind) => ({
        kind: AggregationEntityName.secretariatRequests,
        filter: secretariatRequestsFilterByKind(ofMember)(kind),
      });
      return this.aggregations
        .getMultipleAggregations({ unhandled: count(unhandled), waitingForMember: count(waitingForMember) }, request)
        .pipe(
          map((rows) => ({
            unhandled: rows.unhandled?.[0]?.count ?? 0,
            waitingForMember: rows.waitingForMember?.[0]?.count ?? 0,
          })),
        );
    },
    announced$: inject(SecretariatRequestsActionsService).allSecretariatRequestActions$,
    standsAlone: true,
  });
}
