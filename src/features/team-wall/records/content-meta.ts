import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { ContentMetaVideo } from './content-meta-video';

export const ContentMetaSubtypeText: Readonly<Record<string, string>> = { youtube: 'YouTube', vimeo: 'vimeo' };

/** Something that the gateway has recognised in a text; a marker in the text names it by its id. */
export class ContentMeta extends BaseEntity {
  @Field('String') id!: string;
  @Field('String') type?: string | null;
  @Field('String') subtype?: string | null;
  payload?: ContentMetaVideo;

  constructor(data?: unknown) {
    super(data);
    const payload = isPlainRecord(data) ? data['payload'] : undefined;
    if (payload && this.type === 'video') this.payload = new ContentMetaVideo(payload);
  }

  get subTypeText(): string | null {
    return ContentMetaSubtypeText[this.subtype ?? ''] ?? null;
  }
}
