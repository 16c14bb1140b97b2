import { differenceInHours } from 'date-fns/differenceInHours';
import type { Event } from './event';

type EventRule = (event: Event, now: Date) => boolean;

/** A missing or unreadable date is neither past nor future. */
const isPast = (date: Date | null | undefined, now: Date): boolean => !!date && date < now;
const isFuture = (date: Date | null | undefined, now: Date): boolean => !!date && date > now;

export const hasEnded: EventRule = ({ range }, now) => isPast(range?.to, now);
export const hasStarted: EventRule = ({ range }, now) => isPast(range?.from, now);
export const startsLater: EventRule = ({ range }, now) => isFuture(range?.from, now);
export const opensLater: EventRule = ({ enrollment_range }, now) => isFuture(enrollment_range?.from, now);
export const startsWithinDay: EventRule = ({ range }, now) => !!range?.from && differenceInHours(range.from, now) < 24;

/** The event lies ahead and members can do something about it, though perhaps no longer sign up. */
export const isAhead: EventRule = (event, now) =>
  !!event.is_active && !event.is_archived && !hasStarted(event, now) && !hasEnded(event, now) && isOpened(event, now);

/** Members may sign up or answer. Organizing events take helpers until they start. */
export const isOpenForAnswers: EventRule = (event, now) =>
  isAhead(event, now) && !(isSignedUpFor(event) && isPast(event.enrollment_range?.to, now));

/** The trainers have closed the sheet of a training. */
export const isSheetClosed: EventRule = (event, now) => event.isTraining && isPast(event.enrollment_range?.to, now);

/** A sheet may be opened again until the training starts. */
export const isClosedBeforeStart: EventRule = (event, now) => isSheetClosed(event, now) && startsLater(event, now);

function isOpened(event: Event, now: Date): boolean {
  if (event.isWithoutPurpose) return !isPast(event.enrollment_range?.to, now);
  return !(isSignedUpFor(event) && opensLater(event, now));
}

function isSignedUpFor({ isApplication, isNomination }: Event): boolean {
  return isApplication || isNomination;
}
