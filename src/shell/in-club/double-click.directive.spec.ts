import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DoubleClickDirective } from './double-click.directive';

@Component({
  imports: [DoubleClickDirective],
  template: '<button (qorDoubleClick)="count = count + 1">Tap</button>',
})
class HostComponent {
  count = 0;
}

describe('DoubleClickDirective', () => {
  afterEach(() => void vi.useRealTimers());

  it.each([
    [[500], 1],
    [[501], 0],
    [[100, 100], 1],
    [[100, 100, 100], 2],
    [[501, 100], 1],
  ])('taps after pauses of %o ms count as %i', (pauses, count) => {
    vi.useFakeTimers({ now: 10_000 });
    const { componentInstance, nativeElement } = TestBed.createComponent(HostComponent);
    const button = (nativeElement as HTMLElement).querySelector('button') as HTMLElement;
    button.click();
    for (const pause of pauses) {
      vi.advanceTimersByTime(pause);
      button.click();
    }
    vi.runAllTimers();
    expect(componentInstance.count).toBe(count);
  });
});
