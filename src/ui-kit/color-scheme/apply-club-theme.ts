import type { Renderer2 } from '@angular/core';
import { customAlphabet } from 'nanoid';
import type { ColorScheme } from '@kit/records/color-scheme';
import { buildColorSchemeCss } from './build-color-scheme-css';

const createScopeId = customAlphabet('abcdefghijklmnopqrstuvwxyz', 5);

export interface ClubThemeOptions {
  renderer: Renderer2;
  nativeElement: HTMLElement;
  colorScheme?: ColorScheme | null;
}

/** Shows everything inside one element in a club's colours, whatever the app around it wears. */
export function applyClubTheme({ renderer, nativeElement, colorScheme }: ClubThemeOptions): void {
  const scopeId = createScopeId();
  renderer.setAttribute(nativeElement, 'data-club-theme', scopeId);
  const styleElement = renderer.createElement('style') as HTMLStyleElement;
  styleElement.textContent = colorScheme ? buildColorSchemeCss(`[data-club-theme="${scopeId}"]`, colorScheme) : '';
  renderer.appendChild(nativeElement, styleElement);
}
