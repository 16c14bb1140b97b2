import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PressableDirective } from './pressable.directive';

@Component({
  imports: [PressableDirective],
  template: `<div qorPressable tabindex="0" role="button" [isDisabled]="isDisabled()" (click)="count()">
    Go <input />
  </div>`,
})
class HostComponent {
  readonly isDisabled = signal(false);
  presses = 0;

  count(): void {
    this.presses++;
  }
}

describe('PressableDirective', () => {
  async function create() {
    const fixture = TestBed.createComponent(HostComponent);
    await fixture.whenStable();
    const button = (fixture.nativeElement as HTMLElement).querySelector('div') as HTMLElement;
    const press = (key: string, target: Element = button): boolean =>
      target.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }));
    return { fixture, button, press, host: fixture.componentInstance };
  }

  it('is pressed by pointer, Enter and Space, but not by keys typed within it', async () => {
    const { button, press, host } = await create();

    button.click();
    press('Enter');
    press(' ');
    expect(host.presses).toBe(3);

    const wasTyped = press(' ', button.querySelector('input') as Element);
    expect(wasTyped).toBe(true);
    expect(host.presses).toBe(3);
  });

  it('keeps every press to itself while disabled', async () => {
    const { fixture, button, press, host } = await create();
    host.isDisabled.set(true);
    await fixture.whenStable();

    button.click();
    press('Enter');

    expect(host.presses).toBe(0);
    expect(button.getAttribute('aria-disabled')).toBe('true');
  });
});
