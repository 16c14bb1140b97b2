import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { isPastDate } from '@core/i18n/is-past-date';

/** Invites a member or a representative to create a user account. */
export class MemberInvitation extends BaseEntity {
  @Field('Number') id!: number;
  /** Null when a representative is invited. */
  @FieldInCreateFormat() @Field('Number') member_id?: number | null;
  @FieldInCreateFormat() @Field('String') email?: string | null;
  @Field('DateTime') expires_at?: Date | null;
  @Field('DateTime') sent_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  /** "representative", or null for a member. */
  @FieldInCreateFormat(null) @Field('String') type?: string | null;
  @FieldInCreateFormat(null) @Field('Number') member_representative_id?: number | null;
  @Field('String') invitation_url?: string | null;

  get is_expired(): boolean {
    return isPastDate(this.expires_at);
  }
}
