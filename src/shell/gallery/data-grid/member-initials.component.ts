import { Component, computed, input } from '@angular/core';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';

@Component({
  selector: 'qor-gallery-member-initials',
  imports: [ThumbnailComponent],
  template: `<qor-thumbnail qorAtom="secondary" size="medium" [fallbackText]="initials()" />`,
})
export class MemberInitialsComponent {
  readonly name = input.required<string>();

  protected readonly initials = computed(() => this.name().replace(/(\S)\S*\s*/g, '$1'));
}
