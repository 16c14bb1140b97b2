import { Component, ErrorHandler, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { firstValueFrom, of, throwError } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AtomDirective } from '@kit/atom/atom.directive';
import { ColorScheme } from '@kit/records/color-scheme';
import { ColorSchemePreferenceType } from './color-scheme-preference';
import { completeColorScheme } from './complete-color-scheme';
import { defaultColorScheme } from './default-color-scheme';
import { findMissingColorSchemeParts } from './find-missing-color-scheme-parts';
import { IonColorSchemeDataAccessService } from './ion-color-scheme-data-access.service';
import { IonColorSchemeService } from './ion-color-scheme.service';

const statusBar = vi.hoisted(() => ({
  setStyle: vi.fn(async () => undefined),
  setBackgroundColor: vi.fn(async () => undefined),
}));
vi.mock('@capacitor/status-bar', () => ({ StatusBar: statusBar, Style: { Dark: 'DARK', Light: 'LIGHT' } }));

describe('the preferred colour scheme', () => {
  const get$ = vi.fn();
  const load = () => firstValueFrom(TestBed.inject(IonColorSchemeDataAccessService).getUserPreferredColorSchemeType());

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [{ provide: KeyValueStorageService, useValue: { get$ } }] });
  });

  it.each([
    ['REQUIRE_DARK', ColorSchemePreferenceType.requireDark],
    ['DARK', ColorSchemePreferenceType.usePreferred],
    [null, ColorSchemePreferenceType.usePreferred],
  ])('reads %s', async (stored, expected) => {
    get$.mockReturnValue(of(stored));
    expect(await load()).toBe(expected);
  });

  it('follows the system when the phone refuses to answer', async () => {
    const handleError = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    get$.mockReturnValue(throwError(() => new Error('locked')));
    expect(await load()).toBe(ColorSchemePreferenceType.usePreferred);
    expect(handleError).toHaveBeenCalledOnce();
  });
});

describe('the colour scheme of the app', () => {
  it('lies in one style element, and one class on the page names the preference', async () => {
    TestBed.configureTestingModule({ providers: [IonColorSchemeService] });
    const service = TestBed.inject(IonColorSchemeService);
    await firstValueFrom(service.changeColorScheme(defaultColorScheme));
    await firstValueFrom(service.changeColorScheme(new ColorScheme({})));
    expect(document.querySelectorAll('#qor-color-palette')).toHaveLength(1);
    expect(document.querySelector('#qor-color-palette')?.textContent).not.toContain('#1d1d1d');

    service.setColorSchemeTypePreferenceCssClass(ColorSchemePreferenceType.requireDark);
    service.setColorSchemeTypePreferenceCssClass(ColorSchemePreferenceType.requireLight);
    expect(document.documentElement.className.match(/color-scheme\S+/g)).toEqual(['color-scheme--require-light']);
  });

  it('keeps the clock of a phone readable, by day and by night', async () => {
    vi.spyOn(Capacitor, 'isPluginAvailable').mockReturnValue(true);
    TestBed.configureTestingModule({ providers: [IonColorSchemeService] });
    const service = TestBed.inject(IonColorSchemeService);
    service.setColorSchemeTypePreferenceCssClass(ColorSchemePreferenceType.requireLight);
    const yellow = { light: { primary: { base: '#ffd400' } }, dark: { primary: { base: '#3d3300' } } };
    await firstValueFrom(service.changeColorScheme(new ColorScheme(yellow)));
    expect(statusBar.setStyle).toHaveBeenLastCalledWith({ style: 'LIGHT' });
    service.setColorSchemeTypePreferenceCssClass(ColorSchemePreferenceType.requireDark);
    expect(statusBar.setStyle).toHaveBeenLastCalledWith({ style: 'DARK' });
    expect(statusBar.setBackgroundColor).toHaveBeenLastCalledWith({ color: '#3d3300' });
  });

  it('is completed from another one', () => {
    const scheme = new ColorScheme({ light: { ...defaultColorScheme.light, tertiary: null, basic: { base: '#fff' } } });
    expect(findMissingColorSchemeParts(scheme)).toEqual([
      '"tertiary" ColorType in "light" palette',
      '"contrast" color for "basic" ColorType in "light" palette',
      'whole ColorPalette "dark"',
    ]);
    const complete = completeColorScheme(scheme, defaultColorScheme);
    expect(findMissingColorSchemeParts(complete)).toEqual([]);
    expect(complete.light?.basic).toMatchObject({ base: '#fff', contrast: '#191919' });
  });
});

describe('qorAtom', () => {
  @Component({ imports: [AtomDirective], template: `<b class="own" [class.on]="true" [qorAtom]="type()"></b>` })
  class PageComponent {
    readonly type = signal<'text' | 'clubColor'>('text');
  }

  it('gives an element one colour role', () => {
    const fixture = TestBed.createComponent(PageComponent);
    const element = (fixture.nativeElement as HTMLElement).querySelector('b');
    fixture.detectChanges();
    expect(element?.className.split(' ').sort()).toEqual(['atom-color-text', 'on', 'own']);
    fixture.componentInstance.type.set('clubColor');
    fixture.detectChanges();
    expect(element?.className.split(' ').sort()).toEqual(['atom-color-secondary', 'on', 'own']);
    fixture.componentInstance.type.set('pink' as 'text');
    expect(() => fixture.detectChanges()).toThrow('unknown atom type (pink)');
  });
});
