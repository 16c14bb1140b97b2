import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

export class MemberRepresentativeActionData extends BaseEntity {
  @FieldInCreateFormat() @Field('String') first_name?: string | null;
  @FieldInCreateFormat() @Field('String') last_name?: string | null;
  @FieldInCreateFormat() @Field('String') contact_email?: string | null;
  @FieldInCreateFormat() @Field('String') phone_number?: string | null;
}

/** A change of one representative, proposed together with a change of the member. */
export class MemberRepresentativeAction extends BaseEntity {
  @FieldInCreateFormat() @Field('Number') id?: number | null;
  @FieldInCreateFormat() @Field('String') action?: string | null;
  @FieldInCreateFormat() @Field(MemberRepresentativeActionData) data?: MemberRepresentativeActionData | null;
}
