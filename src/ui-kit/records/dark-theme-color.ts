import { BLACK } from '@core/values/rgb-color';
import { ThemeColor } from './theme-color';

/** On dark pages a faint version of a colour is nearly black. */
export class DarkThemeColor extends ThemeColor {
  override get translucentBase(): string {
    return this.mixBase(BLACK, 70);
  }
}
