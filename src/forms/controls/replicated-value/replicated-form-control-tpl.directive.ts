import { Directive, TemplateRef, inject } from '@angular/core';
import type { FormControl } from '@angular/forms';

/** Marks the template that edits one version of a replicated value; it gets the form control of that version. */
@Directive({ selector: '[qorReplicatedFormControlTpl]' })
export class ReplicatedFormControlTplDirective {
  readonly templateRef = inject<TemplateRef<{ $implicit: FormControl }>>(TemplateRef);
}
