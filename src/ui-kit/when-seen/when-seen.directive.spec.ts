/*
 * Runs the directive with a hand-driven observer and frame queue, so that the test decides which
 * rows are seen and when a frame is drawn.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { WhenSeenDirective } from './when-seen.directive';

type Follow = (entries: readonly { target: Element; isIntersecting: boolean }[]) => void;

@Component({
  imports: [WhenSeenDirective],
  template: `
    @for (name of names; track name) {
      <p>
        <i *qorWhenSeen>{{ name }}</i>
      </p>
    }
  `,
})
class PageComponent {
  readonly names = ['a', 'b', 'c', 'd', 'e'];
}

it('draws what is seen, a few a frame, and nothing that has flown past', () => {
  let follow: Follow | undefined;
  const frames: (() => void)[] = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(callback: Follow) {
        follow = callback;
      }
      observe = vi.fn();
      unobserve = vi.fn();
    },
  );
  // push returns the new length, which is never zero here and so serves as the frame id that marks
  // a request as pending.
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => frames.push(draw));

  const fixture = TestBed.createComponent(PageComponent);
  fixture.detectChanges();
  const page = fixture.nativeElement as HTMLElement;
  const rows = [...page.querySelectorAll('p')];
  const show = (...seen: boolean[]) =>
    follow?.(seen.map((isIntersecting, index) => ({ target: rows[index], isIntersecting })));
  const drawFrame = () => {
    for (const draw of frames.splice(0)) draw();
    fixture.detectChanges();
    return page.textContent.replace(/\s/g, '');
  };

  // Rows a to d are seen, then a is gone before a frame is drawn. b and c fill the first frame, d
  // comes with the second, and the third has nothing left to draw. e is never reported.
  show(true, true, true, true);
  show(false);
  expect([drawFrame(), drawFrame(), drawFrame()]).toEqual(['bc', 'bcd', 'bcd']);
  show(true);
  expect(drawFrame()).toBe('abcd');
  vi.unstubAllGlobals();
});
