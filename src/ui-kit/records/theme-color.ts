import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { BLACK, type RgbColor, WHITE, luminanceOf, mixColors, parseHexColor, toHexColor } from '@core/values/rgb-color';

/** A colour of a palette, with the colour of texts on it. */
export class ThemeColor extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') base?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contrast?: string | null;

  get isDark(): boolean {
    return luminanceOf(this.parsedBase) < 0.15;
  }

  get baseHex(): string {
    return toHexColor(this.parsedBase);
  }

  get baseRgbValues(): string {
    return this.parsedBase.join(', ');
  }

  get contrastHex(): string {
    return toHexColor(this.parsedContrast);
  }

  get contrastRgbValues(): string {
    return this.parsedContrast.join(', ');
  }

  get shade(): string {
    return this.mixBase(BLACK, 10);
  }

  get tint(): string {
    return this.mixBase(WHITE, 12);
  }

  get highlight(): string {
    return this.mixBase(this.isDark ? WHITE : BLACK, 20);
  }

  get translucentBase(): string {
    return this.mixBase(WHITE, 90);
  }

  protected mixBase(target: RgbColor, percent: number): string {
    return toHexColor(mixColors(this.parsedBase, target, percent));
  }

  private get parsedBase(): RgbColor {
    return parseHexColor(this.base) ?? BLACK;
  }

  private get parsedContrast(): RgbColor {
    return parseHexColor(this.contrast) ?? BLACK;
  }
}
