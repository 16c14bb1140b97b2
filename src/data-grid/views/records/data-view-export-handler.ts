import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export interface DataViewExportSupportedFormat {
  /** Such as "xlsx". */
  format: string;
  mime_type: string;
  extension: string;
}

/** One way in which the gateway exports a grid. */
export class DataViewExportHandler extends BaseEntity {
  @Field('String') id!: string;
  @Field('String') label!: string;
  @Field('String') note?: string | null;
  /** What of the grid's query the export respects. */
  @Field('Boolean') can_use_sorting?: boolean;
  @Field('Boolean') can_use_filtering?: boolean;
  @Field('Boolean') can_use_properties?: boolean;
  @Field('Array') supported_formats!: DataViewExportSupportedFormat[];
}
