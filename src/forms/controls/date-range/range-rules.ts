import { RangeType } from './range-type';

export type RangeEnd = 'from' | 'to';

export interface RangeRule {
  /** Whether the form must name an end; ends that aren't mentioned keep what holds for them. */
  requires: Partial<Record<RangeEnd, boolean>>;
  /** The range needs at least one end. */
  isRequired: boolean;
  /** The field that shows what is wrong with the range as a whole. */
  speaker: RangeEnd;
}

const RULES: Readonly<Record<RangeType, RangeRule>> = {
  [RangeType.FromAndToOption]: { requires: { from: false, to: false }, isRequired: false, speaker: 'to' },
  [RangeType.FromOrToRequired]: { requires: {}, isRequired: true, speaker: 'to' },
  [RangeType.FromOptionToRequired]: { requires: { from: false, to: true }, isRequired: true, speaker: 'to' },
  [RangeType.FromRequiredToOption]: { requires: { from: true, to: false }, isRequired: true, speaker: 'from' },
  [RangeType.FromAndToRequired]: { requires: { from: true, to: true }, isRequired: true, speaker: 'to' },
};

export function ruleOf(rangeType: number | null | undefined): RangeRule {
  return RULES[rangeType as RangeType] ?? RULES[RangeType.FromOrToRequired];
}
