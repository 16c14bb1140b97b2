import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { TimesPipe } from '@kit/times/times.pipe';

/** Holds the place of a whole page that is still loading. */
@Component({
  selector: 'qor-skeleton-page',
  imports: [IonContent, SkeletonComponent, TimesPipe],
  template: `
    <ion-content color="light" [scrollY]="false">
      @for (copy of 20 | times; track $index) {
        <qor-skeleton [variant]="variant() === 'text' ? 'paragraph' : 'avatar'" />
      }
    </ion-content>
  `,
  styles: `
    ion-content {
      --padding-bottom: var(--qor-space-4);
      --padding-top: var(--qor-space-4);
    }
  `,
})
export class SkeletonPageComponent {
  readonly variant = input<'text' | 'textWithIcon'>('text');
}
