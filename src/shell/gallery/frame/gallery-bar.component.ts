import { Component, inject } from '@angular/core';
import { GALLERY_COLORS } from './gallery-colors';
import { GALLERY_SETTINGS, type GallerySetting, GallerySettingsService } from './gallery-settings.service';

const LABELS: Record<GallerySetting, string> = {
  colors: 'Colours',
  mode: 'Light or dark',
  text: 'Text size',
  look: 'Look',
};

const TITLES: Record<string, string> = {
  system: 'System',
  light: 'Light',
  dark: 'Dark',
  '100': 'Text 100 %',
  '150': 'Text 150 %',
  '200': 'Text 200 %',
  android: 'Android',
  ios: 'iOS',
  ...Object.fromEntries(Object.entries(GALLERY_COLORS).map(([name, { title }]) => [name, title])),
};

/** The switches above every page of the gallery. */
@Component({
  selector: 'qor-gallery-bar',
  template: `
    @for (setting of settings; track setting.name) {
      <select
        #select
        [attr.aria-label]="setting.label"
        [value]="choices()[setting.name]"
        (change)="choose(setting.name, select.value)"
      >
        @for (choice of setting.choices; track choice) {
          <option [value]="choice" [selected]="choice === choices()[setting.name]">{{ titles[choice] }}</option>
        }
      </select>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-1) var(--qor-space-2);
      width: 100%;
    }

    select {
      height: 32px;
      field-sizing: content;
      padding: 0 10px;
      border: 0;
      border-radius: var(--qor-radius-full);
      background: var(--theme-soft);
      color: inherit;
      font-size: 13px;
      appearance: none;
    }
  `,
})
export class GalleryBarComponent {
  private readonly gallerySettings = inject(GallerySettingsService);

  protected readonly choices = this.gallerySettings.choices;
  protected readonly titles = TITLES;
  protected readonly settings = (Object.keys(GALLERY_SETTINGS) as GallerySetting[]).map((name) => ({
    name,
    label: LABELS[name],
    choices: GALLERY_SETTINGS[name] as readonly string[],
  }));

  protected choose(name: GallerySetting, value: string): void {
    void this.gallerySettings.choose(name, value);
  }
}
