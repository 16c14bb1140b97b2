/** 1234,5 */
const PLAIN = /^-?(?=.*\d)\d*[.,]?\d*$/;

/** 1.234,5: always the same mark before three digits, and another one before the decimals. */
const PARTED = /^-?[1-9]\d{0,2}([.,'’ ])\d{3}(?:\1\d{3})*(?:(?!\1)[.,]\d*)?$/;

/** Around the number: "£45", "CHF 50", "1 234 Kč", "1500,-". Between digits it would be the decimal mark: "12€50". */
const CURRENCY = /(?<!\d\s*)\p{Sc}|\p{Sc}(?!\s*\d)|^(?:\p{Lu}{3}|Fr\.)\s|\s\p{L}+\.?$/gu;
const NO_PENCE = /[.,][-–—]{1,2}$/;

const MINUS = /^[-−–]\s*/;

/** Numbers as people write them into a field of theirs, whichever marks their language and their keyboard have. */
export class WrittenNumber {
  private readonly decimalMark: string;

  constructor(languageId: string) {
    this.decimalMark = (0.5).toLocaleString(languageId).charAt(1);
  }

  /** Null when there is nothing, NaN when it is no number. */
  read(text: string, maxDecimalPlaces: number): number | null {
    const plain = simplify(text, maxDecimalPlaces);
    if (!text.trim()) return null;
    return PLAIN.test(plain) ? Number(plain.replace(',', '.')) : NaN;
  }

  /** Shows its writer what is understood, before it is sent: 2.500 is 2500. */
  clarify(text: string, maxDecimalPlaces: number): string {
    const plain = simplify(text, maxDecimalPlaces);
    return PLAIN.test(plain) ? plain : text;
  }

  /** So that it is read as the same number. */
  write(value: number | null | undefined, maxDecimalPlaces: number): string {
    if (!Number.isFinite(value)) return '';
    const text = String(value).replace('.', this.decimalMark);
    return this.read(text, maxDecimalPlaces) === value ? text : `${text}0`;
  }
}

/** Without its currency, and without marks between thousands. */
function simplify(text: string, maxDecimalPlaces: number): string {
  const amount = text.trim().replace(CURRENCY, '').trim().replace(NO_PENCE, '');
  const written = amount.replace(MINUS, '-').replace(/\s/g, ' ');
  const mark = PARTED.exec(written)?.[1];
  // "1,234" may be a little more than one, but only in a field that takes three decimals.
  const isWhole = mark && !(maxDecimalPlaces >= 3 && PLAIN.test(written));
  return isWhole ? written.replaceAll(mark, '') : written;
}
