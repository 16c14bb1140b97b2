import { Component, computed, inject, input } from '@angular/core';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { LinkComponent } from '@kit/link/link.component';

export interface ObjectReference {
  /** What kind of record it is: a number of `REFERENCE_TYPE`. */
  type: number;
  id: number;
  name?: string | null;
  /** False once the record has been deleted. */
  exists?: boolean | null;
}

/** The name of a record, as a link when the app can show the record in a drawer. */
@Component({
  selector: 'qor-object-reference-value',
  imports: [LinkComponent],
  template: `
    @if (value(); as reference) {
      @if (hasDrawer()) {
        <qor-link (click)="drawers?.openDrawer(reference.type, { itemId: reference.id })">{{
          reference.name
        }}</qor-link>
      } @else {
        {{ reference.name }}
      }
    }
  `,
})
export class ObjectReferenceValueComponent {
  readonly value = input<ObjectReference | null>();

  private readonly register = inject(DrawersRegisterService, { optional: true });
  protected readonly drawers = inject(DrawersService, { optional: true });

  protected readonly hasDrawer = computed(() => {
    const reference = this.value();
    return !!reference?.exists && !!this.drawers && !!this.register?.isDrawerRegistered(reference.type);
  });
}
