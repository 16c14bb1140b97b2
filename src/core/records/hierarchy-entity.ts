import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

class HierarchyModel extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') name?: string | null;
}

/** One ancestor of a record that lies in a tree; a list of them goes from the top down to the parent. */
export class HierarchyEntity extends BaseEntity {
  @Field(HierarchyModel) model?: HierarchyModel | null;
  @Field('Number') depth?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('Number') reference_type?: number | null;
  @Field('DateTime') created_at?: Date | null;
}
