import { Directive, TemplateRef, inject, input } from '@angular/core';

/** Tells the compiler what a template's context holds: a value of that type, commonly a marker without content. */
@Directive({ selector: 'ng-template[qorTypedTpl]' })
export class TypedTemplateDirective<T> {
  readonly template = inject<TemplateRef<T>>(TemplateRef);
  readonly qorTypedTpl = input.required<T>();

  static ngTemplateContextGuard<T>(_directive: TypedTemplateDirective<T>, _context: unknown): _context is T {
    return true;
  }
}
