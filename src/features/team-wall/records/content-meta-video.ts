import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { ContentMetaPreview } from './content-meta-preview';

export class ContentMetaVideo extends BaseEntity {
  @Field('String') id?: string | null;
  @Field('String') link_url?: string | null;
  @Field('String') name?: string | null;
  @Field('String') channel_name?: string | null;
  @Field(ContentMetaPreview) preview_url?: ContentMetaPreview | null;

  get hasPreview(): boolean {
    return !!this.preview_url?.largestAvailableUrl;
  }
}
