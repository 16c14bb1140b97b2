import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class BirthInfo extends BaseEntity {
  @Field('Number') age?: number | null;
  @Field('Date') birth_date?: Date | null;
}
