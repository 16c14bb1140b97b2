import { DestroyRef, Directive, ElementRef, type OnInit, effect, inject, input, output, signal } from '@angular/core';
import type { Gesture } from '@ionic/angular';
import { GestureController } from '@ionic/angular/gesture-controller';
import { MonthChangeDirection } from '../records/month-change-direction';

/** Pixels, from which on a movement changes the month. */
const SWIPE_LENGTH = 120;
/** Pixels by which the calendar gives way where there is no month to go to. */
const RUBBER_BAND = 30;

/** Lets a calendar follow the finger, and change its month. */
@Directive({ selector: '[qorMonthSwipe]' })
export class MonthSwipeDirective implements OnInit {
  private readonly gestures = inject(GestureController);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);
  private readonly gesture = signal<Gesture | null>(null);

  /** Whether swipes are followed. */
  readonly qorMonthSwipe = input(true);
  readonly canGoPrev = input(false);
  readonly canGoNext = input(false);

  readonly isSwiping = output<boolean>();
  readonly monthChange = output<MonthChangeDirection>();

  constructor() {
    effect(() => this.gesture()?.enable(this.qorMonthSwipe()));
  }

  ngOnInit(): void {
    const gesture = this.gestures.create({
      el: this.element,
      gestureName: 'month-switcher',
      direction: 'x',
      threshold: 10,
      gesturePriority: 100,
      disableScroll: true,
      onStart: () => {
        this.isSwiping.emit(true);
        this.element.style.transition = 'none';
      },
      onMove: ({ deltaX }) => this.follow(deltaX),
      onEnd: ({ deltaX }) => this.release(deltaX),
    });
    this.gesture.set(gesture);
    this.destroyRef.onDestroy(() => gesture.destroy());
  }

  private follow(distance: number): void {
    const [left, right] = [this.canGoNext() ? Infinity : RUBBER_BAND, this.canGoPrev() ? Infinity : RUBBER_BAND];
    this.element.style.transform = `translateX(${Math.max(-left, Math.min(right, distance))}px)`;
  }

  /** A new month stands in its place at once; otherwise the old one glides back. */
  private release(distance: number): void {
    this.isSwiping.emit(false);
    if (distance > SWIPE_LENGTH && this.canGoPrev()) this.monthChange.emit(MonthChangeDirection.previous);
    else if (distance < -SWIPE_LENGTH && this.canGoNext()) this.monthChange.emit(MonthChangeDirection.next);
    else this.element.style.transition = 'transform 0.4s ease-out';
    this.element.style.transform = '';
  }
}
