import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VersatileBaseEventComponent } from './versatile-base-event.component';
import { VERSATILE_EVENT_COMPONENT_DEFINITIONS } from './versatile-event-component-definitions.token';

/** One event in its compact form. */
@Component({
  selector: 'qor-base-event',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class BaseEventShellComponent extends VersatileBaseEventComponent {
  readonly versatileComponentLoader = inject(VERSATILE_EVENT_COMPONENT_DEFINITIONS)[0];
}
