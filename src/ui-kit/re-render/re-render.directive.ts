import { Directive, Input, TemplateRef, ViewContainerRef, inject } from '@angular/core';

/** Builds its content anew with every change of the bound value. */
@Directive({ selector: '[qorReRender]' })
export class ReRenderDirective {
  private readonly viewContainer = inject(ViewContainerRef);
  private readonly template = inject<TemplateRef<unknown>>(TemplateRef);

  @Input() set qorReRender(_value: unknown) {
    this.viewContainer.clear();
    this.viewContainer.createEmbeddedView(this.template);
  }
}
