import { Component, input } from '@angular/core';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { TimesPipe } from '@kit/times/times.pipe';

/** Rows in the place of a form that is on its way. */
@Component({
  selector: 'qor-form-skeleton',
  imports: [SkeletonComponent, TimesPipe],
  template: `
    @for (control of controlCount() ?? 0 | times; track $index) {
      <qor-skeleton [variant]="showLabel() ? 'form-item' : 'unlabeled-form-item'" />
    }
  `,
})
export class FormSkeletonComponent {
  readonly controlCount = input<number | null>();
  readonly showLabel = input(true);
}
