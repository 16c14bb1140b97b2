import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export class SignupAvailabilityEntry extends BaseEntity {
  /** A code of the gateway's enumerator "signup_availability_type". */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') availability_type?: number | null;
}

/** For whom a signup is open. */
export class SignupAvailability extends BaseEntity {
  @FieldInCreateFormat()
  @FieldInUpdateFormat()
  @Field(SignupAvailabilityEntry)
  public?: SignupAvailabilityEntry | null;

  @FieldInCreateFormat()
  @FieldInUpdateFormat()
  @Field(SignupAvailabilityEntry)
  members?: SignupAvailabilityEntry | null;
}

export class SignupAvailableCapacity extends BaseEntity {
  @Field('Object') count?: number | null;
  @Field('Boolean') only_alternates?: boolean | null;
}
