import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import {
  DynamicDataViewSchemaGroupedProperty,
  DynamicDataViewSchemaPropertiesGroup,
} from './dynamic-data-view-schema-properties-group';
import type { DynamicDataViewSchemaProperty } from './dynamic-data-view-schema-property';

/** What a grid shows until its user chooses something else. */
export class DynamicDataViewSchemaDefaults extends BaseEntity {
  @Field('Array') properties!: string[];
  /** "-key" sorts downwards. */
  @Field('Array') sorts!: string[];
}

/** A grid as the gateway describes it. */
export class DynamicDataViewSchema extends BaseEntity {
  /** Where the rows are, below the club's API address. */
  @Field('String') data_url!: string;
  @Field([DynamicDataViewSchemaPropertiesGroup]) properties?: DynamicDataViewSchemaPropertiesGroup[];
  @Field(DynamicDataViewSchemaDefaults) defaults!: DynamicDataViewSchemaDefaults;
  /** Whether users may save views of the grid. */
  @Field('Boolean') can_be_saved?: boolean;

  get allProperties(): DynamicDataViewSchemaProperty[] {
    return (this.properties ?? []).flatMap((group) => group.properties ?? []);
  }

  get allPropertiesWithGroupLabels(): DynamicDataViewSchemaGroupedProperty[] {
    return (this.properties ?? []).flatMap((group) =>
      (group.properties ?? []).map((property) => new DynamicDataViewSchemaGroupedProperty({ ...property, group })),
    );
  }
}
