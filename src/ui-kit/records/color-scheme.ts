import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { ColorPalette } from './color-palette';
import { DarkColorPalette } from './dark-color-palette';

/** The colours of the app or of a club, for light and for dark pages. */
export class ColorScheme extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ColorPalette) light?: ColorPalette | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(DarkColorPalette) dark?: DarkColorPalette | null;
}
