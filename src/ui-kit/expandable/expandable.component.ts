import { NgTemplateOutlet } from '@angular/common';
import { Component, TemplateRef, contentChild, input, signal } from '@angular/core';
import { IconComponent } from '@kit/icon/icon.component';
import { PressableDirective } from '@kit/pressable/pressable.directive';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { ExpandableContentDirective } from './expandable-content.directive';

/** A line that opens the text behind it. The content exists only while the section is open. */
@Component({
  selector: 'qor-expandable',
  exportAs: 'qorExpandable',
  imports: [IconComponent, NgTemplateOutlet, PressableDirective, StringTemplateOutletDirective],
  template: `
    <div
      qorPressable
      tabindex="0"
      class="header"
      role="button"
      [attr.aria-expanded]="contentVisible()"
      [style.background-color]="backgroundColor()"
      (click)="toggleContentVisible($event)"
    >
      @if (useIcon()) {
        <qor-icon
          width="16px"
          [icon]="contentVisible() ? 'subtract-circle-bold-alternate' : 'add-circle-bold-alternate'"
        />
      }
      @let title = (contentVisible() && expandedTitle()) || collapsedTitle();
      <span class="title"
        ><ng-container *qorStringTemplateOutlet="title">{{ title }}</ng-container></span
      >
    </div>
    @if (contentVisible()) {
      <ng-container [ngTemplateOutlet]="contentTpl() ?? null" />
    }
  `,
  styles: `
    :host {
      display: block;
      margin-block-start: var(--qor-space-2);
      border-block-start: 1px solid var(--theme-line);
    }

    :host(:first-child) {
      margin-block-start: var(--qor-space-4);
    }

    :host(:last-child) {
      margin-block-end: var(--qor-space-4);
    }

    .header {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      min-height: var(--qor-touch-target);
      padding-block: var(--qor-space-2);
      font-weight: 600;
      cursor: pointer;
      user-select: none;
    }

    qor-icon {
      flex: none;
      margin: 0;
      color: var(--theme-color-secondary-text);
    }

    .title {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class ExpandableComponent {
  readonly collapsedTitle = input<string | TemplateRef<unknown> | null>();
  /** The same as the collapsed one when there is none. */
  readonly expandedTitle = input<string | TemplateRef<unknown> | null>(null);
  readonly backgroundColor = input('transparent');
  readonly useIcon = input(true);

  readonly contentTpl = contentChild(ExpandableContentDirective, { read: TemplateRef, descendants: true });
  readonly contentVisible = signal(false);

  /** A link within the title that has handled the tap itself doesn't open the section as well. */
  toggleContentVisible(event: Event): void {
    if (!event.defaultPrevented) this.contentVisible.update((isVisible) => !isVisible);
  }
}
