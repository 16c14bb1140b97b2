import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export class MemberDefaultTeam extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @Field('DateTime') deleted_at?: Date | null;
}
