import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class Region extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') name?: string | null;
  @Field('Number') country_id?: number | null;
}
