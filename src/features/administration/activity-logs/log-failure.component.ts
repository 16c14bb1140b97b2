import { Component, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { AlertComponent } from '@kit/alert/alert.component';
import { AtomDirective } from '@kit/atom/atom.directive';

/** Stands in a log in place of entries that couldn't be had. */
@Component({
  selector: 'qor-log-failure',
  imports: [AlertComponent, AtomDirective, TranslocoPipe],
  template: `
    <qor-alert
      qorAtom="danger"
      [actions]="[{ type: 'button', title: 'shared/actions.try_again.val' | transloco, action: emitTryAgain }]"
      [heading]="'shared/labels.fail.val' | transloco"
    />
  `,
})
export class LogFailureComponent {
  readonly tryAgain = output();

  protected readonly emitTryAgain = (): void => this.tryAgain.emit();
}
