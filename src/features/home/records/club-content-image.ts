import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

const SVG_TYPES = ['image/svg', 'image/svg+xml'];

/** A partner's picture, which the gateway has chosen for a place. */
export class ClubContentImage extends BaseEntity {
  @Field('String') url?: string | null;
  @Field('String') mime_type?: string | null;
  /** Markup of a drawing, base64 of any other picture. */
  @Field('String') content?: string | null;

  get srcValue(): string {
    const { mime_type, content } = this;
    if (!SVG_TYPES.includes(mime_type ?? '')) return `data:${mime_type};base64, ${content}`;
    const drawing = encodeURIComponent(content ?? '').replaceAll("'", '%27');
    return `data:image/svg+xml,${drawing}`;
  }
}
