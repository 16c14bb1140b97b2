import { DOCUMENT, Injectable, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { map } from 'rxjs';
import { ColorSchemePreferenceType } from '@kit/color-scheme/color-scheme-preference';
import { IonColorSchemeService } from '@kit/color-scheme/ion-color-scheme.service';
import { GALLERY_COLORS, type GalleryColors } from './gallery-colors';

/** The switches of the gallery. They stand in the address, so that tests and pictures can set them. */
export const GALLERY_SETTINGS = {
  colors: Object.keys(GALLERY_COLORS) as GalleryColors[],
  mode: ['system', 'light', 'dark'],
  text: ['100', '150', '200'],
  look: ['android', 'ios'],
} as const;

export type GallerySetting = keyof typeof GALLERY_SETTINGS;
type Choices = { [S in GallerySetting]: (typeof GALLERY_SETTINGS)[S][number] };

const MODE_CLASSES: Record<Choices['mode'], ColorSchemePreferenceType> = {
  system: ColorSchemePreferenceType.usePreferred,
  light: ColorSchemePreferenceType.requireLight,
  dark: ColorSchemePreferenceType.requireDark,
};

export function readGallerySetting<S extends GallerySetting>(name: S, value: string | null): Choices[S] {
  const choices: readonly string[] = GALLERY_SETTINGS[name];
  return (value && choices.includes(value) ? value : choices[0]) as Choices[S];
}

@Injectable({ providedIn: 'root' })
export class GallerySettingsService {
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly colorScheme = inject(IonColorSchemeService);

  readonly choices = toSignal(
    inject(ActivatedRoute).queryParamMap.pipe(
      map(
        (params) =>
          Object.fromEntries(
            Object.keys(GALLERY_SETTINGS).map((name) => [
              name,
              readGallerySetting(name as GallerySetting, params.get(name)),
            ]),
          ) as Choices,
      ),
    ),
    { requireSync: true },
  );

  constructor() {
    effect(() => {
      const { colors, mode, text } = this.choices();
      this.colorScheme.changeColorScheme(GALLERY_COLORS[colors].scheme).subscribe();
      this.colorScheme.setColorSchemeTypePreferenceCssClass(MODE_CLASSES[mode]);
      this.document.documentElement.style.fontSize = `${text}%`;
    });
  }

  async choose(name: GallerySetting, value: string): Promise<void> {
    await this.router.navigate([], { queryParams: { [name]: value }, queryParamsHandling: 'merge', replaceUrl: true });
    // The toolkit chooses between the looks only when it starts.
    if (name === 'look') this.document.location.reload();
  }
}
