import { inject } from '@angular/core';
import { merge } from 'rxjs';
import { inOwnTime } from '@core/live/in-own-time';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { withoutRepeats } from '@core/live/without-repeats';
import { activeMemberId } from '@features/members/active-member-id';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { MembersActionsService } from '@features/members/members-actions.service';
import type { Member } from '@features/members/records/member';
import { PaymentActionsService } from '@features/payments/payment-actions.service';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';

/** The acting member's own record: what they owe, and what the club still wants from them. */
export function ownMember(): Loaded<Member> {
  const members = inject(GeneralMembersApiService);
  const memberId = activeMemberId();
  return keepLoaded({
    params: memberId,
    load: (request, id) => members.getDrawerMember(id, request),
    announced$: merge(paymentChanges(), inject(MembersActionsService).changesOf(memberId)),
    standsAlone: true,
  });
}

/** Somebody has paid, here or elsewhere, or there is something new to pay. */
export function paymentChanges() {
  const { activeMemberNewPayment$, activeMemberOldPayment$ } = inject(MembersWsApiService);
  return merge(
    inject(PaymentActionsService).allPaymentsActions$,
    withoutRepeats(activeMemberOldPayment$),
    withoutRepeats(activeMemberNewPayment$).pipe(inOwnTime()),
  );
}
