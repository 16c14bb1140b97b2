import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { ThemeColor } from './theme-color';

export class ColorPalette extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) primary?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) secondary?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) tertiary?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) success?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) warning?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) danger?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) light?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) medium?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) dark?: ThemeColor | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ThemeColor) basic?: ThemeColor | null;
}
