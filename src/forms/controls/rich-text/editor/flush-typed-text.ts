import type { EditorView } from 'prosemirror-view';

/** The part of the view that watches what keyboards write. */
interface WithDomObserver {
  domObserver: { forceFlush(always: boolean): void };
}

/**
 * Takes over at once what the keyboard has written. On its own the view does so a moment later, which is too late for
 * a word that a phone commits only as the field is left.
 */
export function flushTypedText(view: EditorView): void {
  (view as unknown as WithDomObserver).domObserver.forceFlush(true);
}
