import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A language in which a club may keep its texts; the app's own languages are `LANGUAGES`. */
export class Language extends BaseEntity {
  @Field('String') id!: string;
  @Field('String') name?: string | null;
  @Field('String') original_name?: string | null;
  @Field('String') alpha2?: string | null;
}
