import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { SecretariatRequest } from './secretariat-request';
import { SecretariatRequestComment } from './secretariat-request-comment';
import {
  CovidInfectivityRequestPayload,
  CustomSecretariatRequestPayload,
  HealthCheckupRequestPayload,
  MemberInvitationRenewalRequestPayload,
  MemberRegistrationRequestPayload,
  MemberUpdateRequestPayload,
} from './secretariat-request-payloads';
import { SecretariatRequestFilterKind, secretariatRequestsFilterByKind } from './secretariat-requests-filter-by-kind';

describe('SecretariatRequest', () => {
  it.each([
    ['member_registration', MemberRegistrationRequestPayload],
    ['member_update', MemberUpdateRequestPayload],
    ['health_checkup', HealthCheckupRequestPayload],
    ['member_invitation_renewal', MemberInvitationRenewalRequestPayload],
    ['custom', CustomSecretariatRequestPayload],
    ['covid_infectivity', CovidInfectivityRequestPayload],
    ['toString', Object],
  ])('of the type %s has its own kind of payload', (type, kind) => {
    const { payload } = new SecretariatRequest({ type, payload: { meta_data: { rejected_reason: 'Too late' } } });
    expect(payload?.constructor).toBe(kind);
    expect(payload?.meta_data?.rejected_reason).toBe('Too late');
  });

  it('has no payload where the gateway sends none, and an invitation under its own name', () => {
    expect(new SecretariatRequest({ type: 'custom', payload: {} }).payload).toBeUndefined();
    const payload = { fields: { id: 1 }, data: { id: 2 } };
    const renewal = new SecretariatRequest({ type: 'member_invitation_renewal', payload });
    expect(renewal.payload?.fields).toMatchObject({ id: 2 });
  });

  it('waits for the member in its state alone, and is named after its member', () => {
    const request = new SecretariatRequest({ id: 12, status: 'confirmed', state: 1, subject: 'Hello' });
    expect([request.isWaitingForMember, request.isOpen, request.statusColor]).toEqual([true, false, 'success']);
    expect(request.fullSubject).toBe('#12 – Hello');
    const withMember = new SecretariatRequest({ id: 12, subject: 'Hello', member: { last_name: 'Lee' } });
    expect([withMember.fullSubject, withMember.statusColor]).toEqual(['#12 – Hello (Lee)', 'medium']);
  });

  it('is filtered by one kind after the other on top of the same filter', () => {
    const base = DataGridFilter.create(
      [['member_id'], FilterOperator.EQUAL, 5],
      [['status'], FilterOperator.EQUAL, 'confirmed'],
    );
    const filterBy = secretariatRequestsFilterByKind(base);
    const wish = (kind: SecretariatRequestFilterKind) =>
      filterBy(kind)
        .getInJSON()
        .map(({ f, v }) => `${f[0]} ${v}`);
    expect(wish(SecretariatRequestFilterKind.waitingForMember)).toEqual(['member_id 5', 'status open', 'state 1']);
    expect(wish(SecretariatRequestFilterKind.waitingForManagement)).toEqual(['member_id 5', 'status open', 'state 0']);
    expect(wish(SecretariatRequestFilterKind.unhandled)).toEqual(['member_id 5', 'status open']);
    expect(filterBy(SecretariatRequestFilterKind.unhandled).hasActiveFilter).toBe(true);
  });

  it('has comments that know it by two names', () => {
    const comment = new SecretariatRequestComment({ base_entity_id: 7 });
    expect(comment.secretariat_request_id).toBe(7);
    comment.base_entity_id = 8;
    expect(comment.inCreateFormat).toMatchObject({ secretariat_request_id: 8 });
  });
});
