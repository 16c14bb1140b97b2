import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** What the list of representatives knows of each beside the columns. */
export class ManagementMemberRepresentativesExtraData extends BaseEntity {
  @Field('Object') active_member_invitation?: unknown;
  @Field('Object') user_id?: number | null;
  @Field('Boolean') has_main_member?: boolean | null;
}
