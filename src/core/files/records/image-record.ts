import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { svgToDataUrl } from '@core/lib/svg-to-data-url';

const SVG_TYPES: readonly unknown[] = ['image/svg', 'image/svg+xml'];

/** A picture with its content. */
export class ImageRecord extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') name?: string | null;
  @Field('String') extension?: string | null;
  @Field('Number') width?: number | null;
  @Field('Number') height?: number | null;
  @Field('String') mime_type?: string | null;
  /** Base64, or the text of an SVG picture. */
  @Field('String') content?: string | null;

  /** The address under which an image element shows the picture. */
  get srcValue(): string {
    const content = this.content ?? '';
    return SVG_TYPES.includes(this.mime_type) ? svgToDataUrl(content) : `data:${this.mime_type};base64, ${content}`;
  }
}
