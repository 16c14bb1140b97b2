import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** Addresses of one picture in several sizes. */
export class ContentMetaPreview extends BaseEntity {
  @Field('String') lg?: string | null;
  @Field('String') md?: string | null;
  @Field('String') sm?: string | null;

  get largestAvailableUrl(): string | null | undefined {
    return this.lg || this.md || this.sm;
  }
}
