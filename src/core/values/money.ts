import { Field } from '@core/entity/field';
import { ValueWithFormatted } from './value-with-formatted';

export class Money extends ValueWithFormatted {
  @Field('String') currency_id?: string | null;
}
