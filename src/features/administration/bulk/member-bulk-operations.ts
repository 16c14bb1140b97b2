import type { MemberAccountTransaction } from '@features/payments/records/member-account-transaction';
import { BulkOperationRequest, RecordBulkOperationRequest } from './bulk-operation-request';
import { MemberBulkOperation } from './member-bulk-operation';

export class SendInvitationsBulkOperation extends BulkOperationRequest<{ recipients: number }> {
  readonly operation = MemberBulkOperation.sendInvitations;
}

export class SetWatchHealthCheckupBulkOperation extends BulkOperationRequest<{ watch_health_checkup: boolean }> {
  readonly operation = MemberBulkOperation.setWatchHealthCheckup;
}

export class UpdateBulkOperation extends RecordBulkOperationRequest {
  readonly operation = MemberBulkOperation.update;
}

export class AddTagsBulkOperation extends BulkOperationRequest<{ member_tag_ids: readonly number[] }> {
  readonly operation = MemberBulkOperation.addTags;
}

export class RemoveTagsBulkOperation extends BulkOperationRequest<{ member_tag_ids: readonly number[] }> {
  readonly operation = MemberBulkOperation.removeTags;
}

export class AddToTeamBulkOperation extends BulkOperationRequest<{ team_id: number }> {
  readonly operation = MemberBulkOperation.addToTeam;
}

export class AddToMailingMessageBulkOperation extends BulkOperationRequest<{ mailing_message_id: number }> {
  readonly operation = MemberBulkOperation.addToMailingMessage;
}

export class AddToPaymentGroupBulkOperation extends BulkOperationRequest<{
  payment_group_id: number;
  skip_existing: boolean;
}> {
  readonly operation = MemberBulkOperation.addToPaymentGroup;
}

export class CreateMemberAccountTransactionsBulkOperation extends RecordBulkOperationRequest<MemberAccountTransaction> {
  readonly operation = MemberBulkOperation.createMemberAccountTransactions;
}

/** Members are only deactivated. */
export class DeleteMembersBulkOperation extends BulkOperationRequest<null> {
  readonly operation = MemberBulkOperation.deleteMembers;
}
