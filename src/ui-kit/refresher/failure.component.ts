import { Component, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ButtonComponent } from '@kit/button/button.component';

/** In the place of what couldn't be loaded. */
@Component({
  selector: 'qor-failure',
  imports: [ButtonComponent, TranslocoPipe],
  template: `
    <span>{{ 'shared/labels.fail.val' | transloco }}</span>
    <qor-button fill="link" (click)="again.emit()">{{ 'shared/actions.try_again.val' | transloco }}</qor-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--qor-space-2);
      padding: var(--qor-space-2) var(--qor-space-2) var(--qor-space-2) var(--qor-space-4);
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
    }
  `,
  host: { role: 'alert' },
})
export class FailureComponent {
  readonly again = output();
}
