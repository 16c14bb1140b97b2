import { Pipe, type PipeTransform } from '@angular/core';
import { parseHexColor } from '@core/values/rgb-color';

/** The colour with a transparency from 0 to 1; null for what is no colour. */
@Pipe({ name: 'rgba' })
export class RgbaPipe implements PipeTransform {
  transform(color: string | null | undefined, alpha: number): string | null {
    const channels = parseHexColor(color);
    return channels ? `rgba(${channels.join(', ')}, ${alpha})` : null;
  }
}
