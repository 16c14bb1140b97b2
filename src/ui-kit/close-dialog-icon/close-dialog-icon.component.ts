import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { isIos } from '@core/lib/is-ios';
import { DialogIconComponent } from '@kit/dialog-icon/dialog-icon.component';

/** Leaves a dialog. The dialog handles its click. */
@Component({
  selector: 'qor-close-dialog-icon',
  imports: [DialogIconComponent, TranslocoPipe],
  template: `<qor-dialog-icon [icon]="icon" [label]="'shared/actions.close.val' | transloco" />`,
  styles: `
    :host {
      display: flex;
    }
  `,
})
export class CloseDialogIconComponent {
  protected readonly icon = isIos() ? 'app-action-cancel-ios' : 'app-action-back-android';
}
