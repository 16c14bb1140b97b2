import { Directive, Input } from '@angular/core';
import { BaseDropdownDirective } from './base-dropdown.directive';
import type { DropdownTrigger } from './dropdown-initializers.token';
import type { DropdownItem } from './dropdown-item';

/** Offers a list of choices in place of the element's context menu; on a phone, when it is tapped. */
@Directive({ selector: '[qorContextDropdown]' })
export class ContextDropdownDirective extends BaseDropdownDirective {
  @Input() set qorContextDropdown(items: readonly DropdownItem[] | null | undefined) {
    this.initializedDropdown.setItems(items ?? []);
  }

  protected getTrigger(): DropdownTrigger {
    return 'context';
  }
}
