import { Directive, ElementRef, NgZone, inject } from '@angular/core';

/**
 * A field of the toolkit without its ties to forms: the app's controls have their own. The toolkit's bindings bring the
 * whole forms library into the start, wherever they are used. Each names the properties that a template sets.
 */
@Directive()
export abstract class ToolkitField {
  /** `ProxyCmp` looks for both by these names. */
  protected readonly el = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly z = inject(NgZone);
}
