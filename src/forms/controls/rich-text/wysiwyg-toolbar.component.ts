import { Component, DOCUMENT, DestroyRef, ElementRef, afterNextRender, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, fromEvent, map, merge, startWith } from 'rxjs';
import { IconComponent } from '@kit/icon/icon.component';
import type { WysiwygAction } from './wysiwyg-action';

/** Between a line and the toolbar, in pixels. */
const MARGIN = 8;

/** The buttons that format the selected text. They lie above everything else, on top of the phone's keyboard. */
@Component({
  selector: 'qor-wysiwyg-toolbar',
  imports: [IconComponent, TranslocoPipe],
  template: `
    @for (action of actions(); track action.name) {
      @let isActive = !!action.type && activeTypes().includes(action.type);
      <button
        type="button"
        [attr.aria-label]="action.name | transloco"
        [attr.aria-pressed]="action.type ? isActive : null"
        [attr.tabindex]="$first ? null : -1"
        [class.active-button]="isActive"
        (click)="action.action()"
      >
        <qor-icon width="20px" [icon]="action.icon" />
      </button>
    }
  `,
  styles: `
    :host {
      position: fixed;
      inset: auto 0 0;
      display: flex;
      justify-content: safe center;
      box-sizing: border-box;
      width: 100%;
      max-width: none;
      margin: 0;
      padding: var(--qor-space-1);
      padding-block-end: calc(var(--qor-space-1) + var(--ion-safe-area-bottom, 0px));
      border: 0;
      border-block-start: 1px solid var(--theme-line);
      background: var(--theme-card);
      color: var(--ion-text-color);
      overflow-x: auto;
      overscroll-behavior: contain;
      scrollbar-width: none;
    }

    /* On a narrow phone they stand closer, so that the last one can be seen. */
    button {
      flex: 0 1 var(--qor-touch-target);
      min-width: 2.25rem;
      height: var(--qor-touch-target);
      border-radius: var(--qor-radius-s);
      background: none;
      color: inherit;

      &:active {
        background: var(--theme-soft);
      }

      &.active-button {
        background: var(--theme-color-secondary-translucent-base);
        color: var(--theme-color-secondary-text);
      }
    }
  `,
  host: {
    role: 'toolbar',
    popover: 'manual',
    'data-prevent-wysiwyg-blur': '',
    '[style.bottom.px]': 'keyboardHeight()',
    // A tap leaves the focus, and with it the keyboard, where it is.
    '(mousedown)': '$event.preventDefault()',
    // One stop on the way through the form.
    '(keydown.arrowright)': 'moveFocus($event, 1)',
    '(keydown.arrowleft)': 'moveFocus($event, -1)',
  },
})
export class WysiwygToolbarComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly window = inject(DOCUMENT).defaultView;

  readonly actions = input.required<readonly WysiwygAction[]>();
  readonly activeTypes = input.required<readonly string[]>();

  /** What the keyboard covers of the page, in browsers that don't make the page smaller instead. */
  protected readonly keyboardHeight = toSignal(this.watchKeyboardHeight(), { initialValue: 0 });

  constructor() {
    const { host } = this;
    const destroyRef = inject(DestroyRef);
    afterNextRender({
      write: () => {
        host.showPopover?.();
        // The end of the page, where forms have their button, can still be scrolled above the toolbar.
        const { page } = this;
        page?.style.setProperty('--keyboard-offset', `${host.offsetHeight}px`);
        destroyRef.onDestroy(() => page?.style.removeProperty('--keyboard-offset'));
      },
    });
  }

  /** Scrolls the page as far as the toolbar covers a line that ends there. */
  uncover(bottom: number): void {
    const covered = bottom - this.host.getBoundingClientRect().top;
    if (covered > 0) void this.page?.scrollByPoint(0, covered + MARGIN, 0);
  }

  protected moveFocus({ target }: Event, step: 1 | -1): void {
    const buttons = [...this.host.querySelectorAll('button')];
    buttons[buttons.indexOf(target as HTMLButtonElement) + step]?.focus();
  }

  private get page(): HTMLIonContentElement | null {
    return this.host.closest('ion-content');
  }

  private watchKeyboardHeight() {
    const { window } = this;
    const viewport = window?.visualViewport;
    if (!viewport) return EMPTY;
    return merge(fromEvent(viewport, 'resize'), fromEvent(viewport, 'scroll')).pipe(
      startWith(null),
      map(() => Math.max(0, window.innerHeight - viewport.height - viewport.offsetTop)),
    );
  }
}
