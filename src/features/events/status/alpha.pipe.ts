import { Pipe, type PipeTransform } from '@angular/core';
import { WHITE, mixColors, parseHexColor, toHexColor } from '@core/values/rgb-color';

/** A lighter shade of a colour: an opacity of 1 keeps it, 0 gives white. */
@Pipe({ name: 'alpha' })
export class AlphaPipe implements PipeTransform {
  transform(color: string, opacity = 1): string {
    const known = parseHexColor(color);
    return known && opacity !== 1 ? toHexColor(mixColors(known, WHITE, 100 - 100 * opacity)) : color;
  }
}
