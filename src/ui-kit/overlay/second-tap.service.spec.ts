import { TestBed } from '@angular/core/testing';
import { SecondTapService } from './second-tap.service';

describe('SecondTapService', () => {
  beforeAll(() => TestBed.inject(SecondTapService).watch());
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it.each([
    ['ionModalWillPresent', 'beside the button', true],
    ['ionModalWillDismiss', 'around the button', true],
    ['ionModalWillDismiss', 'beside the button', false],
    ['ionViewWillEnter', 'beside the button', true],
  ])('lets nobody tap what comes with %s %s: %s', (type, place, isCaught) => {
    document.body.innerHTML = '<ion-modal><button></button></ion-modal><ion-modal></ion-modal>';
    const [around, beside] = document.querySelectorAll('ion-modal');
    const tap = new MouseEvent('pointerdown', { bubbles: true, clientX: 100, clientY: 50 });
    around.firstElementChild?.dispatchEvent(tap);
    const dialog = place === 'around the button' ? around : beside;
    dialog.dispatchEvent(new CustomEvent(type, { bubbles: type !== 'ionViewWillEnter' }));

    const shields = () => [...document.querySelectorAll<HTMLElement>('body > div')].map(({ style }) => style.left);
    expect(shields()).toEqual(isCaught ? ['68px'] : []);
    vi.runAllTimers();
    expect(shields()).toEqual([]);
  });
});
