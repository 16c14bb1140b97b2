/** What runs no scripts. A page or drawing that somebody has uploaded would run its own beside the stored logins. */
const EMBEDDABLE = /^(?:application\/pdf|text\/plain|audio\/[\w.+-]+|video\/[\w.+-]+)$/;

/** The type under which a file may be embedded in the app; null when it may not. */
export function embeddableType(mimeType: string | null | undefined): string | null {
  const [type] = (mimeType ?? '').trim().toLowerCase().split(/\s*;/);
  return EMBEDDABLE.test(type) ? type : null;
}

export function isImageType(mimeType: string | null | undefined): boolean {
  return !!mimeType?.startsWith('image');
}
