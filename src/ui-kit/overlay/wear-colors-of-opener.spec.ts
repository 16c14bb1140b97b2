import { TestBed } from '@angular/core/testing';
import { wearColorsOfOpener } from './wear-colors-of-opener';

describe('wearColorsOfOpener', () => {
  beforeAll(() => TestBed.runInInjectionContext(wearColorsOfOpener));

  it('dresses what is opened from a club’s form, and what that opens, but nothing else', () => {
    document.body.innerHTML = `<button></button>
      <form data-club-theme="blue"><button></button></form><ion-modal></ion-modal><ion-alert></ion-alert>`;
    const [outside, inside] = document.querySelectorAll('button');
    const [modal, alert] = document.querySelectorAll<HTMLElement>('ion-modal, ion-alert');
    const open = (opener: HTMLElement, layer: HTMLElement, type: string): string | null => {
      opener.click();
      layer.dispatchEvent(new CustomEvent(type, { bubbles: true }));
      return layer.getAttribute('data-club-theme');
    };
    expect(open(outside, modal, 'ionModalWillPresent')).toBeNull();
    expect(open(inside, modal, 'ionModalWillPresent')).toBe('blue');
    expect(open(modal, alert, 'ionAlertWillPresent')).toBe('blue');
  });
});
