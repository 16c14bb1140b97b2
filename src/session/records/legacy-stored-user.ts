import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { UserInClubToken } from './user-in-club-token';

/**
 * A login as it lies in the phone's preferences: without its tokens, whose texts are entries of the secure storage
 * under the two keys. Earlier builds wrote the tokens here, so they are still read.
 */
export class LegacyStoredUser extends BaseEntity {
  @FieldInCreateFormat() @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('String') email?: string | null;
  @Field(UserInClubToken) refresh_token?: UserInClubToken | null;
  @Field(UserInClubToken) access_token?: UserInClubToken | null;
  @FieldInCreateFormat() @Field('String') refreshTokenKey?: string | null;
  @FieldInCreateFormat() @Field('String') accessTokenKey?: string | null;
  @FieldInCreateFormat() @Field('Number') member_id?: number | null;
}
