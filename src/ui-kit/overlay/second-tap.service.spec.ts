import { TestBed } from '@angular/core/testing';
import { SecondTapService } from './second-tap.service';

describe('SecondTapService', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it.each([
    ['ionModalWillPresent', 'beside the button', true],
    ['ionModalWillDismiss', 'around the button', true],
    ['ionModalWillDismiss', 'beside the button', false],
  ])('lets nobody tap what comes with %s of a dialog %s: %s', (type, place, isCaught) => {
    document.body.innerHTML = '<ion-modal><button></button></ion-modal><ion-modal></ion-modal>';
    const [around, beside] = document.querySelectorAll('ion-modal');
    TestBed.inject(SecondTapService).watch();
    const tap = new MouseEvent('pointerdown', { bubbles: true, clientX: 100, clientY: 50 });
    around.firstElementChild?.dispatchEvent(tap);
    const dialog = place === 'around the button' ? around : beside;
    dialog.dispatchEvent(new CustomEvent(type, { bubbles: true }));

    const shields = () => [...document.querySelectorAll<HTMLElement>('body > div')].map(({ style }) => style.left);
    expect(shields()).toEqual(isCaught ? ['68px'] : []);
    vi.runAllTimers();
    expect(shields()).toEqual([]);
  });
});
