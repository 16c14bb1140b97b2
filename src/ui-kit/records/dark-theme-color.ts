import { ThemeColor } from './theme-color';

/** On dark pages a faint version of a colour is nearly black. */
export class DarkThemeColor extends ThemeColor {
  override get translucentBase(): string {
    return this.mixBase('#000000', 70);
  }
}
