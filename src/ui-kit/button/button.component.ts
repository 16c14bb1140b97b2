import { Component, DestroyRef, ElementRef, ViewChild, ViewEncapsulation, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { focusRenderedInstance } from '@kit/versatile/focus-rendered-instance';
import { StreamInput } from '@kit/versatile/stream-input';
import { SHELL_WITH_CONTENT_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileButtonComponent } from './versatile-button.component';

/** The button of the whole app. Pages listen to its click, which a loading or disabled button keeps back. */
@Component({
  selector: 'qor-button',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_WITH_CONTENT_TEMPLATE,
  host: { '[class.loading]': 'isLoading', '[class.disabled]': 'isDisabled' },
  encapsulation: ViewEncapsulation.None,
  styles: `
    qor-button {
      display: block;

      /* Nothing moves when the code arrives. */
      &:empty {
        height: var(--button-height, 3rem);
      }

      &.loading,
      &.disabled,
      &.loading button,
      &.disabled button {
        cursor: not-allowed;
      }
    }
  `,
})
export class ButtonComponent extends VersatileButtonComponent {
  private readonly destroyRef = inject(DestroyRef);

  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.button];

  @StreamInput()
  @ViewChild(VersatileComponentRendererDirective)
  protected readonly versatileComponentRendererDirective$!: Observable<VersatileComponentRendererDirective>;

  constructor() {
    super();
    // Before the page's own listeners: the toolkit lets a tap on a disabled button fall through to this element.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener(
      'click',
      (event) => {
        if (this.isLoading || this.isDisabled) event.stopImmediatePropagation();
      },
      { capture: true },
    );
  }

  protected focusHandler(): void {
    focusRenderedInstance(this.versatileComponentRendererDirective$)
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }
}
