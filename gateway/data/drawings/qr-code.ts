/** Versions 1 to 6 with medium error correction: all codewords, correction ones a block, blocks, alignment mark. */
const VERSIONS: [total: number, correction: number, blocks: number, alignment: number][] = [
  [26, 10, 1, 0],
  [44, 16, 1, 18],
  [70, 26, 1, 22],
  [100, 18, 2, 26],
  [134, 24, 2, 30],
  [172, 16, 4, 34],
];

/** A code that a phone can scan, for texts of up to 106 bytes. */
export function qrCode(text: string): string {
  const bytes = [...Buffer.from(text)];
  const version = VERSIONS.findIndex(([total, correction, blocks]) => total - correction * blocks >= bytes.length + 2);
  if (version < 0) throw new Error(`Too long for a QR code: ${text}`);
  const size = 21 + version * 4;
  const { dark, reserved } = frame(size, VERSIONS[version][3]);
  const bits = codewords(bytes, VERSIONS[version]).flatMap((word) => bitsOf(word, 8));
  for (const [x, y] of snake(size)) {
    if (reserved[y][x]) continue;
    dark[y][x] = ((bits.shift() ?? 0) ^ ((x + y + 1) % 2)) === 1;
  }
  const path = dark.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x + 4} ${y + 4}h1v1h-1z` : ''))).join('');
  const whole = size + 8;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${whole} ${whole}" shape-rendering="crispEdges"><path fill="#fff" d="M0 0h${whole}v${whole}H0z"/><path d="${path}"/></svg>`;
}

const bitsOf = (value: number, length: number): number[] =>
  Array.from({ length }, (_, index) => (value >> (length - 1 - index)) & 1);

/** The marks in the corners, the dotted lines between them and the bits that name level and mask. */
function frame(size: number, alignment: number) {
  const grid = <T>(value: T): T[][] => Array.from({ length: size }, () => Array.from({ length: size }, () => value));
  const [dark, reserved] = [grid(false), grid(false)];
  const set = (x: number, y: number, isDark: boolean) => {
    if (x < 0 || y < 0 || x >= size || y >= size) return;
    dark[y][x] = isDark;
    reserved[y][x] = true;
  };
  const square = (x: number, y: number, radius: number, lightRing: number) => {
    for (let dy = -radius; dy <= radius; dy++) {
      for (let dx = -radius; dx <= radius; dx++) {
        const ring = Math.max(Math.abs(dx), Math.abs(dy));
        set(x + dx, y + dy, ring !== lightRing && ring !== 4);
      }
    }
  };
  for (let index = 0; index < size; index++) {
    set(6, index, index % 2 === 0);
    set(index, 6, index % 2 === 0);
  }
  for (const [x, y] of [
    [3, 3],
    [size - 4, 3],
    [3, size - 4],
  ])
    square(x, y, 4, 2);
  if (alignment) square(alignment, alignment, 2, 1);
  // Medium correction and mask 0, with their own error correction, as the standard lists them.
  const format = bitsOf(0b101010000010010, 15).reverse();
  format.forEach((bit, index) => {
    const isDark = bit === 1;
    if (index < 8) set(size - 1 - index, 8, isDark);
    else set(8, size - 15 + index, isDark);
    const near = index < 6 ? index : index < 8 ? index + 1 : 0;
    if (index < 8) set(8, near, isDark);
    else set(index === 8 ? 7 : 14 - index, 8, isDark);
  });
  set(8, size - 8, true);
  return { dark, reserved };
}

/** Two columns at a time from the right, up and down in turns; the dotted column is left out. */
function* snake(size: number): Generator<[x: number, y: number]> {
  let isUp = true;
  for (let right = size - 1; right > 0; right -= 2) {
    if (right === 6) right--;
    for (let step = 0; step < size; step++) {
      const y = isUp ? size - 1 - step : step;
      yield [right, y];
      yield [right - 1, y];
    }
    isUp = !isUp;
  }
}

function codewords(bytes: number[], [total, correction, blocks]: (typeof VERSIONS)[number]): number[] {
  const room = total - correction * blocks;
  const bits = [...bitsOf(4, 4), ...bitsOf(bytes.length, 8), ...bytes.flatMap((byte) => bitsOf(byte, 8)), 0, 0, 0, 0];
  const data: number[] = [];
  for (let at = 0; at + 8 <= bits.length; at += 8) data.push(parseInt(bits.slice(at, at + 8).join(''), 2));
  for (let pad = 0; data.length < room; pad++) data.push(pad % 2 ? 0x11 : 0xec);
  const length = room / blocks;
  const parts = Array.from({ length: blocks }, (_, index) => data.slice(index * length, (index + 1) * length));
  const corrections = parts.map((part) => remainder(part, correction));
  const interleave = (lists: number[][]) => lists[0].flatMap((_, index) => lists.map((list) => list[index]));
  return [...interleave(parts), ...interleave(corrections)];
}

function multiply(one: number, other: number): number {
  let product = 0;
  for (let bit = 7; bit >= 0; bit--) {
    product = (product << 1) ^ ((product >>> 7) * 0x11d);
    product ^= ((other >>> bit) & 1) * one;
  }
  return product;
}

/** The error-correcting words of a block. */
function remainder(data: readonly number[], degree: number): number[] {
  const divisor = Array.from({ length: degree }, (_, index) => Number(index === degree - 1));
  let root = 1;
  for (let round = 0; round < degree; round++) {
    for (let at = 0; at < degree; at++) divisor[at] = multiply(divisor[at], root) ^ (divisor[at + 1] ?? 0);
    root = multiply(root, 2);
  }
  const result = Array.from({ length: degree }, () => 0);
  for (const word of data) {
    const factor = word ^ (result.shift() ?? 0);
    result.push(0);
    divisor.forEach((value, at) => (result[at] ^= multiply(value, factor)));
  }
  return result;
}

/** The code as the API gives it. */
export const qrCodeImage = (data: string, size: number) => ({
  type: 'svg',
  size,
  data,
  correction_level: 'M',
  content: `data:image/svg+xml;base64,${Buffer.from(qrCode(data)).toString('base64')}`,
});
