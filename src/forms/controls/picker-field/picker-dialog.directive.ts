import { DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';
import type { DescribedFormControl } from '@forms/controls/base/described-form-control';
import { pickerId } from './picker-id';

/**
 * The toolkit's dialog that a field opens, by the field's control. It goes with the field: left alone, it would stay on
 * the screen and answer nothing when the page closes while it opens.
 */
@Directive({ selector: 'ion-modal[qorPickerDialog]', host: { '[id]': 'id(control())' } })
export class PickerDialogDirective {
  readonly control = input.required<Pick<DescribedFormControl, '_id'>>({ alias: 'qorPickerDialog' });

  protected readonly id = pickerId;

  constructor() {
    const modal = inject<ElementRef<HTMLIonModalElement>>(ElementRef).nativeElement;
    inject(DestroyRef).onDestroy(() => {
      if (modal.isOpen) void modal.dismiss().then(() => modal.remove());
    });
  }
}
