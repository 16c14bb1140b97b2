import { Field } from '@core/entity/field';
import { ColorPalette } from './color-palette';
import { DarkThemeColor } from './dark-theme-color';

export class DarkColorPalette extends ColorPalette {
  @Field(DarkThemeColor) override primary?: DarkThemeColor | null;
  @Field(DarkThemeColor) override secondary?: DarkThemeColor | null;
  @Field(DarkThemeColor) override tertiary?: DarkThemeColor | null;
  @Field(DarkThemeColor) override success?: DarkThemeColor | null;
  @Field(DarkThemeColor) override warning?: DarkThemeColor | null;
  @Field(DarkThemeColor) override danger?: DarkThemeColor | null;
  @Field(DarkThemeColor) override light?: DarkThemeColor | null;
  @Field(DarkThemeColor) override medium?: DarkThemeColor | null;
  @Field(DarkThemeColor) override dark?: DarkThemeColor | null;
  @Field(DarkThemeColor) override basic?: DarkThemeColor | null;
}
