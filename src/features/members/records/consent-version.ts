import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class ConsentVersion extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') consent_id?: number | null;
  /** HTML. */
  @Field('String') content?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
}
