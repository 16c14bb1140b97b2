import { Directive } from '@angular/core';

/** Marks the template that a `qor-expandable` shows while it is open. */
@Directive({ selector: '[qorExpandableContent]' })
export class ExpandableContentDirective {}
