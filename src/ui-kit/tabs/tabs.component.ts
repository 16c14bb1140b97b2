/*
 * Offers the tabs to pages under one selector and picks the loader for its kind from the injected
 * definitions. Its inputs and `handleTabClick` come from the base class, which the touch look
 * extends as well.
 */
import { Component, inject } from '@angular/core';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileTabsComponent } from './versatile-tabs.component';

/** Switches between the parts of a page. */
@Component({
  selector: 'qor-tabs',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class TabsComponent extends VersatileTabsComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.tabs];
}
