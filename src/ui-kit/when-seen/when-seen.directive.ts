import { DestroyRef, Directive, TemplateRef, ViewContainerRef, inject } from '@angular/core';

/** So many a frame: a slow phone draws them and still scrolls. */
const PORTION = 2;

/** Of all that isn't drawn yet: how to draw it, by the element around it. */
const draws = new Map<Element, () => void>();
const waiting = new Set<Element>();
let observer: IntersectionObserver | undefined;
let nextPortion = 0;

/**
 * Draws what is costly in each row of a long list, such as a picture, once somebody sees it; what flies past stays
 * away. The element around it is there from the beginning and keeps the room.
 *
 *     <div class="avatar"><qor-team-member-avatar *qorWhenSeen [teamMember]="teamMember" /></div>
 */
@Directive({ selector: '[qorWhenSeen]' })
export class WhenSeenDirective {
  constructor() {
    const template = inject<TemplateRef<void>>(TemplateRef);
    const viewContainer = inject(ViewContainerRef);
    const { parentElement } = viewContainer.element.nativeElement as Comment;
    if (!parentElement) return;
    draws.set(parentElement, () => viewContainer.createEmbeddedView(template));
    observer ??= new IntersectionObserver(follow);
    observer.observe(parentElement);
    inject(DestroyRef).onDestroy(() => forget(parentElement));
  }
}

function follow(entries: readonly IntersectionObserverEntry[]): void {
  for (const { target, isIntersecting } of entries) {
    if (isIntersecting && draws.has(target)) waiting.add(target);
    else waiting.delete(target);
  }
  nextPortion ||= requestAnimationFrame(drawPortion);
}

function drawPortion(): void {
  nextPortion = 0;
  for (const element of [...waiting].slice(0, PORTION)) {
    draws.get(element)?.();
    forget(element);
  }
  if (waiting.size) nextPortion = requestAnimationFrame(drawPortion);
}

function forget(element: Element): void {
  draws.delete(element);
  waiting.delete(element);
  observer?.unobserve(element);
}
