import { Component, inject } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { SHELL_WITH_CONTENT_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileBadgeComponent } from './versatile-badge.component';

/** A small mark in the colour of its `qorAtom`, mostly around a number. */
@Component({
  selector: 'qor-badge[qorAtom]',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_WITH_CONTENT_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }],
})
export class BadgeComponent extends VersatileBadgeComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.badge];
}
