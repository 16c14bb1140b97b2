import { isPlainRecord } from '@core/lib/is-plain-record';
import { type AtomType, isAtomType } from './atom-type';

/** A text with the colour role in which it is drawn. */
export interface ColoredText {
  text: string;
  atomType: AtomType;
}

export function isAtomText(value: unknown): value is ColoredText {
  return isPlainRecord(value) && typeof value['text'] === 'string' && isAtomType(value['atomType']);
}
