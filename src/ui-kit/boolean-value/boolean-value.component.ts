import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { AtomDirective } from '@kit/atom/atom.directive';
import { IconComponent } from '@kit/icon/icon.component';

/** Yes or no, in a word or as a sign. */
@Component({
  selector: 'qor-boolean-value',
  imports: [AtomDirective, IconComponent, TranslocoPipe],
  template: `
    @let text = 'shared/labels.boolean.val' | transloco: { value: !!value() };
    @if (showIcons()) {
      <qor-icon
        [forceInline]="true"
        role="img"
        width="16px"
        [attr.aria-label]="text"
        [icon]="value() ? 'check-circle-1' : 'remove-circle-2'"
        [qorAtom]="value() ? 'success' : 'danger'"
      />
    } @else {
      {{ text }}
    }
  `,
})
export class BooleanValueComponent {
  readonly value = input<unknown>();
  readonly showIcons = input(false);
}
