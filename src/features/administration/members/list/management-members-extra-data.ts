import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** What the list of members knows of each beside the columns. */
export class ManagementMembersExtraData extends BaseEntity {
  @Field('Boolean') has_access?: boolean | null;
  @Field('Number') invitations_count?: number | null;
  @Field('Object') image_id?: number | null;
}
