import { EventPurpose } from './event-purpose';

/** The purpose as the paths of pages name it. */
export enum EventSpecificType {
  simpleEvent = 'simple',
  nomination = 'nomination',
  application = 'application',
  organizing = 'organizing',
}

const SPECIFIC_TYPES: Record<EventPurpose, EventSpecificType> = {
  [EventPurpose.none]: EventSpecificType.simpleEvent,
  [EventPurpose.nomination]: EventSpecificType.nomination,
  [EventPurpose.application]: EventSpecificType.application,
  [EventPurpose.organizing]: EventSpecificType.organizing,
};

export function purposeToSpecificType(purpose: EventPurpose | null | undefined): EventSpecificType | undefined {
  return purpose ? SPECIFIC_TYPES[purpose] : undefined;
}

export function specificTypeToPurpose(specificType: string | null | undefined): EventPurpose | undefined {
  return Object.values(EventPurpose).find((purpose) => SPECIFIC_TYPES[purpose] === specificType);
}
