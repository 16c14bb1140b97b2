import type { ClubApiAddresses } from '@core/api/api-environment.token';
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

/**
 * Where the requests of a paired club go. With the club's identifiers the gateway of the environment type serves it;
 * old pairings hold the club's own web addresses instead.
 */
export class ApiEnvironment extends BaseEntity implements ClubApiAddresses {
  @FieldInCreateFormat() @Field('String') apiUrl!: string;
  @FieldInCreateFormat() @Field('String') serverUrl!: string;
  @FieldInCreateFormat() @Field('Number') clubId?: number | null;
  @FieldInCreateFormat() @Field('String') clubUUID?: string | null;
  /** See `ApiEnvironmentType`. */
  @FieldInCreateFormat() @Field('String') environmentType?: string | null;
}
