/** 1,234 or 1.234, but not 12,5. */
const PARTED = /^-?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})*$/;

const CURRENCY_OR_SPACE = /\s\p{L}+$|\p{Sc}|\s/gu;

/** Numbers as people write them into a field of theirs, whichever marks their language and their keyboard have. */
export class WrittenNumber {
  private readonly thousandsMark: string;
  private readonly decimalMark: string;

  constructor(languageId: string) {
    const example = (10_000.5).toLocaleString(languageId);
    this.thousandsMark = example.charAt(2);
    this.decimalMark = example.charAt(example.length - 2);
  }

  /** Null when it is none. */
  read(text: string, maxDecimalPlaces: number): number | null {
    const written = text.replace(CURRENCY_OR_SPACE, '');
    const plain = this.isWhole(written, maxDecimalPlaces)
      ? join(written)
      : written.replace(/^(.*)[.,](\d*)$/, (_, whole: string, decimals: string) => `${join(whole)}.${decimals}`);
    return plain === '' || Number.isNaN(Number(plain)) ? null : Number(plain);
  }

  write(value: number | null | undefined): string {
    return String(value ?? '').replace('.', this.decimalMark);
  }

  /** One mark before three digits is a doubtful case: "1,234" means one thing to the English, another to everybody else. */
  private isWhole(written: string, maxDecimalPlaces: number): boolean {
    const mark = PARTED.exec(written)?.[1];
    return !!mark && (written.split(mark).length > 2 || (mark === this.thousandsMark && maxDecimalPlaces < 3));
  }
}

const join = (whole: string): string => (PARTED.test(whole) ? whole.replace(/[.,]/g, '') : whole);
