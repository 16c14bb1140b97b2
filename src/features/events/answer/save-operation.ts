import type { Observable } from 'rxjs';
import type { EventAttendance } from '../records/event-attendance';

/**
 * An answer that nobody has given yet: it runs when somebody listens. It may ask first; it speaks at most once, with what
 * the gateway has saved, and ends without a value when the member turns away.
 */
export type SaveOperation = Observable<EventAttendance>;

/** Saves an answer together with the member's words for it. */
export type SaveWithNote = (note: string) => SaveOperation;

/** "normal" on an event's page, "simple" on a card, "minimal" in a row. */
export type AttendanceChooserType = 'normal' | 'simple' | 'minimal';
