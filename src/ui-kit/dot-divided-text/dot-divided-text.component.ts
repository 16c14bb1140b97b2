import { Component, TemplateRef, computed, input } from '@angular/core';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';

/** A line of short facts with middle dots between them; facts that are missing leave no gap. */
@Component({
  selector: 'qor-dot-divided-text',
  imports: [StringTemplateOutletDirective],
  template: `
    @if (shownParts().length) {
      <div [class]="size() ?? 'note'">
        @for (part of shownParts(); track $index; let isLast = $last) {
          <span class="part"
            ><ng-container *qorStringTemplateOutlet="part">{{ part }}</ng-container></span
          >
          @if (!isLast) {
            <span class="dot" aria-hidden="true">&nbsp;·</span>&ngsp;
          }
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    div {
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }

    .normal,
    .small {
      color: inherit;
      font-size: var(--qor-text-m);
    }

    .normal {
      font-size: var(--qor-text-l);
    }

    .part {
      overflow-wrap: anywhere;
    }

    .dot {
      margin-inline: var(--qor-space-1);
      font-weight: 600;
    }
  `,
})
export class DotDividedTextComponent {
  readonly parts = input<readonly unknown[] | null>([]);
  /** Without one the line is small and grey. */
  readonly size = input<string | null>();

  protected readonly shownParts = computed(() => (this.parts() ?? []).flatMap(toShownPart));
}

function toShownPart(part: unknown): [] | [string | TemplateRef<unknown>] {
  if (typeof part === 'number') return [String(part)];
  return typeof part === 'string' || part instanceof TemplateRef ? [part] : [];
}
