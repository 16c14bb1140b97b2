import { TestBed } from '@angular/core/testing';
import { leaveTopInReach } from './leave-top-in-reach';

describe('leaveTopInReach', () => {
  it('leaves only the question over a menu over a dialog in reach, then what it has covered', () => {
    TestBed.runInInjectionContext(leaveTopInReach);
    document.body.innerHTML = '<ion-modal></ion-modal><ion-action-sheet></ion-action-sheet><ion-alert></ion-alert>';
    const layers = [...document.body.children] as HTMLElement[];
    const tell = (layer: number, type: string) => layers[layer].dispatchEvent(new Event(type, { bubbles: true }));
    const inReach = () => layers.map(({ inert }) => !inert);

    tell(0, 'ionModalWillPresent');
    tell(1, 'ionActionSheetWillPresent');
    tell(2, 'ionAlertWillPresent');
    expect(inReach()).toEqual([false, false, true]);
    tell(1, 'ionActionSheetWillDismiss');
    expect(inReach()).toEqual([false, false, true]);
    // As when its field goes while it is open.
    layers[2].remove();
    tell(2, 'ionAlertWillDismiss');
    expect(inReach()[0]).toBe(true);
  });

  it('gives the page back after the last of two layers that close together, not while a cover stands', async () => {
    TestBed.runInInjectionContext(leaveTopInReach);
    document.body.innerHTML =
      '<ion-router-outlet aria-hidden="true"></ion-router-outlet><ion-alert></ion-alert><ion-loading></ion-loading>';
    const [page, question, cover] = document.body.children;
    const close = async (layer: Element, type: string) => {
      for (const moment of ['WillPresent', 'WillDismiss', 'DidDismiss'])
        layer.dispatchEvent(new Event(type + moment, { bubbles: true }));
      layer.remove();
      await Promise.resolve();
    };

    await close(question, 'ionAlert');
    expect(page.ariaHidden).toBe('true');
    await close(cover, 'ionLoading');
    expect(page.ariaHidden).toBeNull();
  });
});
