import { Component, TemplateRef, computed, input } from '@angular/core';
import { RteComponent } from '@kit/rte/rte.component';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { injectIsTouch } from '@kit/versatile/inject-is-touch';

/** A quiet paragraph that explains what stands beside it. */
@Component({
  selector: 'qor-hint',
  imports: [RteComponent, StringTemplateOutletDirective],
  template: `
    <ng-container *qorStringTemplateOutlet="text()">
      @if (allowHtml()) {
        <!-- Few hints hold markup: what cleans it comes with the first one. -->
        @defer (on immediate) {
          <qor-rte [content]="plainText()" />
        }
      } @else {
        {{ plainText() }}
      }
    </ng-container>
  `,
  styles: `
    :host {
      display: block;
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      line-height: 1.45;
    }

    :host(.font-default) {
      font-size: var(--qor-text-m);
    }
  `,
  host: { '[class.font-default]': 'isTouch' },
})
export class HintComponent {
  readonly text = input<string | TemplateRef<unknown> | null>();
  /** Shows a text as rich text. */
  readonly allowHtml = input(false);

  protected readonly isTouch = injectIsTouch();
  protected readonly plainText = computed(() => {
    const text = this.text();
    return text instanceof TemplateRef ? null : text;
  });
}
