import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Money } from '@core/values/money';

/** One of two thousand people whom the demo gateway knows for long lists. */
export class Supporter extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') full_name!: string;
  @Field('String') town?: string;
  @Field('Number') age?: number;
  @Field('Number') matches?: number;
  @Field(Money) donation?: Money;
}
