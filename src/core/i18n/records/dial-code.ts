import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** An international dial code; several countries may share one. */
export class DialCode extends BaseEntity {
  @Field('String') dial_code!: string;
  @Field('Array') country_ids?: string[] | null;
  @Field('Array') country_names?: string[] | null;
  @Field('String') flag_id?: string | null;

  get id(): string {
    return this.dial_code;
  }
}
