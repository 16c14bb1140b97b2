import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { DynamicDataViewSchemaProperty } from './dynamic-data-view-schema-property';

/** Names a group of columns. */
export class DynamicDataViewSchemaPropertyGroup extends BaseEntity {
  /** "standard" for columns that need no group. */
  @Field('String') id!: string;
  @Field('String') label!: string;
}

export class DynamicDataViewSchemaPropertiesGroup extends DynamicDataViewSchemaPropertyGroup {
  @Field([DynamicDataViewSchemaProperty]) properties?: DynamicDataViewSchemaProperty[];
}

/** A column that knows its group. */
export class DynamicDataViewSchemaGroupedProperty extends DynamicDataViewSchemaProperty {
  @Field(DynamicDataViewSchemaPropertyGroup) group?: DynamicDataViewSchemaPropertyGroup;
}
