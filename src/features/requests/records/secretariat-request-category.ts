import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { type FeatureRelevancy, isFeatureEnabled, isFeatureRequired } from '@core/values/feature-relevancy';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

export enum SecretariatRequestCategoryType {
  protected = 0,
  general = 1,
}

/** What a request is about; the club's staff keep the list. */
export class SecretariatRequestCategory extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.requestCategory;

  @Field('Number') id!: number;
  @Field('Number') type?: SecretariatRequestCategoryType | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') label?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') attachment_relevancy?: FeatureRelevancy | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') comments_enabled?: boolean | null;
  /** Offered to members. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  /** The staff hear of new requests. */
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') notify?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;

  get isProtected(): boolean {
    return this.type === SecretariatRequestCategoryType.protected;
  }

  get hasEnabledAttachments(): boolean {
    return isFeatureEnabled(this.attachment_relevancy);
  }

  get hasRequiredAttachments(): boolean {
    return isFeatureRequired(this.attachment_relevancy);
  }

  get hasEnabledComments(): boolean {
    return !!this.comments_enabled;
  }
}
