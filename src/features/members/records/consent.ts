import { Field } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { ConsentVersion } from './consent-version';

/** A text with which the club asks its members to agree. */
export class Consent extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.consent;

  @Field('Number') id!: number;
  @Field('String') name?: string | null;
  /** Nobody becomes a member without it. */
  @Field('Boolean') is_required?: boolean | null;
  @Field(ConsentVersion) version?: ConsentVersion | null;
}
