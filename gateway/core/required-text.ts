import type { Language } from './languages.ts';

export const REQUIRED: Record<Language, string> = {
  en: 'This item is required.',
  cs: 'Tato položka je povinná.',
  de: 'Diese Angabe fehlt.',
  pl: 'To pole jest wymagane.',
  ru: 'Это поле обязательно.',
  sk: 'Táto položka je povinná.',
  sl: 'To polje je obvezno.',
};
