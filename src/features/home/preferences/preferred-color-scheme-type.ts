import { type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { concat } from 'rxjs';
import type { ColorSchemePreferenceType } from '@kit/color-scheme/color-scheme-preference';
import { IonColorSchemeDataAccessService } from '@kit/color-scheme/ion-color-scheme-data-access.service';

/** The stored choice, and every newer one. To be called where `inject` works. */
export function preferredColorSchemeType(): Signal<ColorSchemePreferenceType | undefined> {
  const preferences = inject(IonColorSchemeDataAccessService);
  return toSignal(
    concat(preferences.getUserPreferredColorSchemeType(), preferences.selectedPreferredColorSchemeTypeChanges$),
  );
}
