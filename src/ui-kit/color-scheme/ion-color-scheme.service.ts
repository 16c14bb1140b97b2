import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Capacitor, SystemBarType, SystemBars, SystemBarsStyle } from '@capacitor/core';
import { StatusBar, Style } from '@capacitor/status-bar';
import { type Observable, defer, forkJoin, from, map, onErrorResumeNextWith, of, take } from 'rxjs';
import type { ColorScheme } from '@kit/records/color-scheme';
import { ThemeColor } from '@kit/records/theme-color';
import { buildColorSchemeCss } from './build-color-scheme-css';
import { COLOR_SCHEME_PREFERENCE_CLASSES, type ColorSchemePreferenceType } from './color-scheme-preference';

const STYLE_ELEMENT_ID = 'qor-color-palette';

/** Puts a colour scheme in force for the whole app, up to the phone's status bar. */
@Injectable()
export class IonColorSchemeService {
  private readonly document = inject(DOCUMENT);
  private readonly styleElement = this.findStyleElement() ?? this.createStyleElement();

  changeColorScheme(scheme: ColorScheme): Observable<void> {
    return defer(() => {
      this.styleElement.textContent = buildColorSchemeCss('html', scheme);
      return this.colorStatusBar();
    });
  }

  /** Phones lay their clock over the page: by day and by night it takes the colour that stands there. */
  colorStatusBar(): Observable<void> {
    return defer(() => {
      if (!Capacitor.isPluginAvailable('StatusBar')) return of(undefined);
      const base = getComputedStyle(this.document.documentElement).getPropertyValue('--ion-color-primary').trim();
      const primary = new ThemeColor({ base });
      const style = primary.isDark ? 'Dark' : 'Light';
      return forkJoin([
        settled(() => StatusBar.setStyle({ style: Style[style] })),
        // Whenever somebody turns an Android phone, this one has the last word.
        settled(() => SystemBars.setStyle({ style: SystemBarsStyle[style], bar: SystemBarType.StatusBar })),
        settled(() => StatusBar.setBackgroundColor({ color: primary.baseHex })),
      ]).pipe(map(() => undefined));
    });
  }

  setColorSchemeTypePreferenceCssClass(type: ColorSchemePreferenceType): void {
    const { classList } = this.document.documentElement;
    classList.remove(...Object.values(COLOR_SCHEME_PREFERENCE_CLASSES));
    classList.add(COLOR_SCHEME_PREFERENCE_CLASSES[type]);
    this.colorStatusBar().subscribe();
  }

  private findStyleElement(): HTMLStyleElement | null {
    return this.document.querySelector<HTMLStyleElement>(`style#${STYLE_ELEMENT_ID}`);
  }

  private createStyleElement(): HTMLStyleElement {
    const element = this.document.createElement('style');
    element.id = STYLE_ELEMENT_ID;
    return this.document.head.appendChild(element);
  }
}

/** Speaks once when the call has ended, well or not: without a native status bar it fails. */
function settled(call: () => Promise<void>): Observable<void> {
  return defer(() => from(call())).pipe(onErrorResumeNextWith(of(undefined)), take(1));
}
