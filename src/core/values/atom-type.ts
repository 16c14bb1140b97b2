import { COLOR_TYPES } from './color-types';

export const ATOM_TYPES = [...COLOR_TYPES, 'text', 'neutral', 'clubColor'] as const;

/** The colour roles of the kit. */
export type AtomType = (typeof ATOM_TYPES)[number];

export function isAtomType(value: unknown): value is AtomType {
  return ATOM_TYPES.includes(value as AtomType);
}
