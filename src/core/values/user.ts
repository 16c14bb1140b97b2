import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A user account; one person signs in with it and acts for one or more members. */
export class User extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') email?: string | null;
  @Field('Boolean') is_admin?: boolean | null;
  @Field('String') first_name?: string | null;
  @Field('String') last_name?: string | null;
  @Field('String') language_id?: string | null;
  @Field('Boolean') has_mobile_app?: boolean | null;

  /** The last name comes first. */
  get full_name(): string {
    return `${this.last_name ?? ''} ${this.first_name ?? ''}`.trim();
  }
}
