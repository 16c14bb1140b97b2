import { inject } from '@angular/core';
import { filter, merge } from 'rxjs';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { activeMemberId } from '@features/members/active-member-id';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { MembersActionsService } from '@features/members/members-actions.service';
import type { Member } from '@features/members/records/member';
import { PaymentActionsService } from '@features/payments/payment-actions.service';
import { SecretariatRequestType } from '@features/requests/records/secretariat-request-type';
import { SecretariatRequestsActionsService } from '@features/requests/secretariat-requests-actions.service';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';

/** The acting member's own record: what they owe, and what the club still wants from them. */
export function ownMember(): Loaded<Member> {
  const members = inject(GeneralMembersApiService);
  const { memberUpdated, healthCheckupUploaded } = inject(MembersActionsService);
  const checkupSent$ = inject(SecretariatRequestsActionsService).secretariatRequestCreated.pipe(
    filter(({ type }) => type === SecretariatRequestType.healthCheckup),
  );
  return keepLoaded({
    params: activeMemberId(),
    load: (request, memberId) => members.getDrawerMember(memberId, request),
    announced$: merge(paymentChanges(), memberUpdated, healthCheckupUploaded, checkupSent$),
    standsAlone: true,
  });
}

/** Somebody has paid, here or elsewhere, or there is something new to pay. */
export function paymentChanges() {
  const { activeMemberNewPayment$, activeMemberOldPayment$ } = inject(MembersWsApiService);
  return merge(inject(PaymentActionsService).allPaymentsActions$, activeMemberNewPayment$, activeMemberOldPayment$);
}
