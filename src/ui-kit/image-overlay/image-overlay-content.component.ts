import { CdkTrapFocus } from '@angular/cdk/a11y';
import { CdkDrag, type CdkDragRelease, type CdkDragStart } from '@angular/cdk/drag-drop';
import type { OverlayRef } from '@angular/cdk/overlay';
import { Component, DOCUMENT, DestroyRef, ViewEncapsulation, inject, input, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, Subject, filter, merge, switchMap, tap, timer } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { IconComponent } from '@kit/icon/icon.component';
import { closeByBackButton } from '@kit/overlay/back-button';

const FADE_MS = 200;

interface Point {
  x: number;
  y: number;
}

@Component({
  selector: 'qor-image-overlay-content',
  imports: [CdkDrag, CdkTrapFocus, IconComponent, TranslocoPipe],
  template: `
    <div
      role="dialog"
      aria-modal="true"
      cdkTrapFocus
      cdkTrapFocusAutoCapture
      [attr.aria-label]="'shared/labels.enlarged_picture.val' | transloco"
    >
      <button type="button" [attr.aria-label]="'shared/actions.close.val' | transloco" (click)="closeImage()">
        <qor-icon icon="close" width="18px" />
      </button>
      <img
        cdkDrag
        [alt]="name() ?? ('shared/labels.enlarged_picture.val' | transloco)"
        [class.shown]="isShown()"
        [src]="imageSrc()"
        (cdkDragStarted)="onStartSwipe($event)"
        (cdkDragReleased)="onEndSwipe($event, drag)"
        #drag="cdkDrag"
      />
    </div>
  `,
  encapsulation: ViewEncapsulation.None,
  styles: `
    .qor-image-overlay-content-backdrop {
      background: rgb(0 0 0 / 90%);
    }

    qor-image-overlay-content {
      img {
        display: block;
        width: 95vw;
        max-width: 85vh;
        margin: auto;
        border: calc(var(--qor-space-4) / 2) solid var(--theme-color-basic);
        border-radius: var(--qor-radius-l);
        /* QR codes come without a ground of their own. */
        background: #fff padding-box;
        opacity: 0;
        transition:
          opacity 0.2s,
          transform 0.1s;

        &.shown {
          opacity: 1;
        }

        &.cdk-drag-dragging {
          transition: opacity 0.2s;
        }
      }

      button {
        position: fixed;
        inset: calc(var(--ion-safe-area-top, 0px) + var(--qor-space-2)) var(--qor-space-2) auto auto;
        z-index: 1;
        width: var(--qor-touch-target);
        height: var(--qor-touch-target);
        border: 0;
        background: none;
        color: #fff;
      }
    }
  `,
})
export class ImageOverlayContentComponent {
  readonly imageSrc = input<string | null>();
  readonly name = input<string>();
  readonly overlayRef = input<OverlayRef>();

  protected readonly isShown = signal(true);

  private readonly closing$ = new Subject<void>();
  private swipeStart: Point = { x: 0, y: 0 };

  constructor() {
    // A dialog beneath would take the focus back.
    const app = inject(DOCUMENT).querySelector<HTMLElement>('ion-app');
    const freeApp = (): void => app?.removeAttribute('inert');
    app?.toggleAttribute('inert', true);
    inject(DestroyRef).onDestroy(freeApp);
    closeByBackButton(() => this.closeImage());
    toObservable(this.overlayRef)
      .pipe(
        switchMap((overlay) => (overlay ? merge(overlay.backdropClick(), escapes(overlay)) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.closeImage());
    this.closing$
      .pipe(
        switchMap(() => timer(FADE_MS)),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        // The focus goes back as the picture goes.
        freeApp();
        this.overlayRef()?.dispose();
      });
  }

  closeImage(): void {
    this.isShown.set(false);
    this.closing$.next();
  }

  protected onStartSwipe({ event }: CdkDragStart): void {
    this.swipeStart = pointOf(event);
  }

  /** Closes when the picture was thrown aside, by a quarter of its width or half of its height. */
  protected onEndSwipe({ event }: CdkDragRelease, drag: CdkDrag): void {
    const { width, height } = drag.element.nativeElement.getBoundingClientRect();
    const end = pointOf(event);
    const isThrown =
      Math.abs(end.x - this.swipeStart.x) > width / 4 || Math.abs(end.y - this.swipeStart.y) > height / 2;
    if (isThrown) this.closeImage();
    else drag.reset();
  }
}

function pointOf(event: MouseEvent | TouchEvent): Point {
  const { clientX, clientY } = 'changedTouches' in event ? event.changedTouches[0] : event;
  return { x: clientX, y: clientY };
}

function escapes(overlay: OverlayRef) {
  return overlay.keydownEvents().pipe(
    filter(({ key }) => key === 'Escape'),
    // It would close a dialog beneath as well.
    tap((event) => event.stopPropagation()),
  );
}
