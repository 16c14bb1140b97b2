import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { MailingMessageState } from './mailing-message-state';
import { MailingOutgoing } from './mailing-outgoing';
import { MailingSenderType } from './mailing-sender-type';
import { MailingTargetGroup } from './mailing-target-group';
import { MailingTeamPivot } from './mailing-team-pivot';

/** A letter of the club to its members and their representatives. */
export class MailingMessage extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.mailingMessage;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @Field('Number') season_id?: number | null;
  @FieldInCreateFormat(MailingSenderType.me)
  @FieldInUpdateFormat()
  @Field('Number')
  sender_type?: MailingSenderType | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') subject?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') content?: string | null;
  @FieldInCreateFormat(MailingTargetGroup.members)
  @FieldInUpdateFormat()
  @Field('Number')
  target_group?: MailingTargetGroup | null;
  @Field('DateTime') last_sent_at?: Date | null;
  @Field('Number') state?: MailingMessageState | null;
  @Field('Boolean') has_teams?: boolean | null;
  @Field('Boolean') has_members?: boolean | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('Number') created_by_member_id?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_for_club?: boolean | null;
  @Field('Boolean') can_send?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('String') sender_email?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') send_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') team_group_id?: number | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') member_ids?: number[] | null;
  /** Where it goes, as it is sent; `team_pivots` is what the gateway answers. */
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field([MailingTeamPivot]) teams?: MailingTeamPivot[] | null;
  @Field([MailingTeamPivot]) team_pivots?: MailingTeamPivot[] | null;
  /** By the acting member. */
  @Field('Boolean') was_seen_by_me?: boolean | null;
  @Field('String') content_preview?: string | null;
  /** The copy that went to the acting member. */
  @Field(MailingOutgoing) my_outgoing?: MailingOutgoing | null;
  @Field('Number') mailing_attachments_count?: number | null;

  get isInStateCreated(): boolean {
    return this.state === MailingMessageState.created;
  }

  get isInStateRunning(): boolean {
    return this.state === MailingMessageState.running;
  }

  get isInStateDone(): boolean {
    return this.state === MailingMessageState.done;
  }

  get isInStateModified(): boolean {
    return this.state === MailingMessageState.modified;
  }

  get canBeSent(): boolean {
    return !!this.can_send && (!!this.is_for_club || !!this.has_teams || !!this.has_members);
  }

  get isScheduled(): boolean {
    return !!this.send_at && this.send_at.getTime() > Date.now() && !this.isInStateDone && !this.isInStateRunning;
  }

  get hasOnlyRepresentatives(): boolean {
    return !!this.has_members && this.target_group === MailingTargetGroup.representatives;
  }
}
