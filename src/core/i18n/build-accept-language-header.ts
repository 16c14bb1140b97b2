import type { LanguageId } from './language-id';

export interface LanguagePair {
  languageId: LanguageId;
  fallbackLanguageId?: LanguageId;
}

/** The fallback is asked for with less weight: "cs,en;q=0.5". */
export function buildAcceptLanguageHeader({ languageId, fallbackLanguageId }: LanguagePair): string {
  const hasFallback = fallbackLanguageId && fallbackLanguageId !== languageId;
  return hasFallback ? `${languageId},${fallbackLanguageId};q=0.5` : languageId;
}
