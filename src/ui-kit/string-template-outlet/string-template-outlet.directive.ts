import { Directive, Input, TemplateRef, ViewContainerRef, inject } from '@angular/core';

/** Shows a template where one is given, else the template it stands on, in which the host writes the text. */
@Directive({ selector: '[qorStringTemplateOutlet]' })
export class StringTemplateOutletDirective {
  private readonly ownTemplate = inject<TemplateRef<unknown>>(TemplateRef);
  private readonly container = inject(ViewContainerRef);

  @Input() set qorStringTemplateOutlet(content: string | TemplateRef<unknown> | null | undefined) {
    this.container.clear();
    if (content === null || content === undefined) return;
    this.container.createEmbeddedView(content instanceof TemplateRef ? content : this.ownTemplate);
  }
}
