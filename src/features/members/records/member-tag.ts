import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ColoredEntity } from '@kit/records/colored-entity';
import { withPermissions } from '@session/records/with-permissions';

export class MemberTag extends withPermissions(ColoredEntity) {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.memberTag;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_protected?: boolean | null;
}
