/** Whether the app follows the system or always stays light or dark. The texts are stored on the phone. */
export enum ColorSchemePreferenceType {
  requireLight = 'REQUIRE_LIGHT',
  requireDark = 'REQUIRE_DARK',
  usePreferred = 'USE_PREFERRED',
}

/** Set on the document's root element. */
export const COLOR_SCHEME_PREFERENCE_CLASSES: Readonly<Record<ColorSchemePreferenceType, string>> = {
  [ColorSchemePreferenceType.requireLight]: 'color-scheme--require-light',
  [ColorSchemePreferenceType.requireDark]: 'color-scheme--require-dark',
  [ColorSchemePreferenceType.usePreferred]: 'color-scheme--use-preferred',
};

export const COLOR_SCHEME_PREFERENCE_LABELS: Readonly<Record<ColorSchemePreferenceType, string>> = {
  [ColorSchemePreferenceType.requireLight]: 'shared.color_scheme/preference_types.labels.require_light.val',
  [ColorSchemePreferenceType.requireDark]: 'shared.color_scheme/preference_types.labels.require_dark.val',
  [ColorSchemePreferenceType.usePreferred]: 'shared.color_scheme/preference_types.labels.use_system.val',
};

export function isColorSchemePreferenceType(value: unknown): value is ColorSchemePreferenceType {
  return Object.values(ColorSchemePreferenceType).includes(value as ColorSchemePreferenceType);
}
