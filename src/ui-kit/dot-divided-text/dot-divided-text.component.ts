import { Component, TemplateRef, computed, input } from '@angular/core';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';

/** A line of short facts with middle dots between them; facts that are missing leave no gap. */
@Component({
  selector: 'qor-dot-divided-text',
  imports: [StringTemplateOutletDirective],
  template: `
    @if (shownParts().length) {
      <div [class]="size() ?? 'note'">
        @for (part of shownParts(); track $index; let isFirst = $first) {
          <span class="part">
            @if (!isFirst) {
              <span class="dot" aria-hidden="true">·</span>&ngsp;
            }
            <ng-container *qorStringTemplateOutlet="part">{{ part }}</ng-container></span
          >&ngsp;
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    /* Each dot stands before its part. Where a part begins a new line, its dot lies outside and is cut off. */
    div {
      --dot-width: 1.1em;

      display: flex;
      flex-wrap: wrap;
      margin-inline-start: calc(-1 * var(--dot-width));
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      clip-path: inset(-4px -4px -4px calc(var(--dot-width) - 4px));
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
      position: relative;
      flex-basis: var(--part-width, auto);
      min-width: 0;
      padding-inline-start: var(--dot-width);
      overflow-wrap: anywhere;
    }

    .dot {
      position: absolute;
      inset-inline-start: 0;
      width: var(--dot-width);
      font-weight: 600;
      text-align: center;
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
