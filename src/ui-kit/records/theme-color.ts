import { TinyColor } from '@ctrl/tinycolor';
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

const WHITE = '#ffffff';
const BLACK = '#000000';

/** A colour of a palette, with the colour of texts on it. */
export class ThemeColor extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') base?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contrast?: string | null;

  get isDark(): boolean {
    return this.parsedBase.getLuminance() < 0.15;
  }

  get baseHex(): string {
    return this.parsedBase.toHexString();
  }

  get baseRgbValues(): string {
    return rgbValues(this.parsedBase);
  }

  get contrastHex(): string {
    return this.parsedContrast.toHexString();
  }

  get contrastRgbValues(): string {
    return rgbValues(this.parsedContrast);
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

  protected mixBase(target: string, percent: number): string {
    return this.parsedBase.mix(target, percent).toHexString();
  }

  private get parsedBase(): TinyColor {
    return new TinyColor(this.base ?? '');
  }

  private get parsedContrast(): TinyColor {
    return new TinyColor(this.contrast ?? '');
  }
}

function rgbValues(color: TinyColor): string {
  const { r, g, b } = color.toRgb();
  return `${r}, ${g}, ${b}`;
}
