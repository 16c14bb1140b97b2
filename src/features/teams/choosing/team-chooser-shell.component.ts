import { Component, inject } from '@angular/core';
import { SHELL_WITH_CONTENT_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VersatileTeamChooserComponent } from './versatile-team-chooser.component';
import { VERSATILE_TEAM_COMPONENT_DEFINITIONS } from './versatile-team-component-definitions.token';

/** Chooses the whole club, or teams of a season with some of their training groups. It writes into a form of the page. */
@Component({
  selector: 'qor-team-chooser',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_WITH_CONTENT_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class TeamChooserShellComponent extends VersatileTeamChooserComponent {
  readonly versatileComponentLoader = inject(VERSATILE_TEAM_COMPONENT_DEFINITIONS)[0];
}
