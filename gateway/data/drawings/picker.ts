/** Chooses by a number instead of by chance: the same person always looks the same. */
export class Picker {
  private state: number;

  constructor(seed: number) {
    this.state = seed;
  }

  /** From 0 up to, not including, `end`. */
  below(end: number): number {
    this.state = (this.state + 0x9e3779b9) | 0;
    let mixed = this.state ^ (this.state >>> 16);
    mixed = Math.imul(mixed, 0x21f0aaad);
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97);
    return (((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32) * end;
  }

  whole(end: number): number {
    return Math.floor(this.below(end));
  }

  one<T>(items: readonly T[]): T {
    return items[this.whole(items.length)];
  }

  chance(share: number): boolean {
    return this.below(1) < share;
  }
}
