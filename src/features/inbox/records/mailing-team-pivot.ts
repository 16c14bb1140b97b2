import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** A team to which a message goes. */
export class MailingTeamPivot extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') id!: number;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') only_default?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') only_expected?: boolean | null;
}
