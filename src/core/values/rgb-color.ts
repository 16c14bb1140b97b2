/** Red, green and blue, each from 0 to 255. */
export type RgbColor = readonly [red: number, green: number, blue: number];

export const BLACK: RgbColor = [0, 0, 0];
export const WHITE: RgbColor = [255, 255, 255];

const SHORT_HEX = /^#?([\da-f])([\da-f])([\da-f])[\da-f]?$/i;
const LONG_HEX = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})(?:[\da-f]{2})?$/i;

/** Reads "#1d1d1d" and "#fff", without their transparency; anything else is no colour. */
export function parseHexColor(text: string | null | undefined): RgbColor | undefined {
  const digits = LONG_HEX.exec(text ?? '') ?? SHORT_HEX.exec(text ?? '');
  if (!digits) return undefined;
  const [red, green, blue] = digits.slice(1).map((channel) => parseInt(channel.padStart(2, channel), 16));
  return [red, green, blue];
}

export function toHexColor(color: RgbColor): string {
  return `#${color.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}

/** So many percent of the way from one colour to another. */
export function mixColors(from: RgbColor, to: RgbColor, percent: number): RgbColor {
  const mix = (index: number): number => Math.round(from[index] + ((to[index] - from[index]) * percent) / 100);
  return [mix(0), mix(1), mix(2)];
}

/** How light a colour looks, from 0 to 1, as the accessibility guidelines measure it. */
export function luminanceOf([red, green, blue]: RgbColor): number {
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}

/** The contrast of two luminances: 1 for equal colours, 21 for black and white. Texts need 4.5. */
export function contrastOf(luminance: number, other: number): number {
  return (Math.max(luminance, other) + 0.05) / (Math.min(luminance, other) + 0.05);
}

function linear(channel: number): number {
  const share = channel / 255;
  return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
}
