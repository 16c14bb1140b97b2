import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ButtonComponent } from '@kit/button/button.component';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';
import { ModalFormContentComponent } from './modal-form-content.component';

/** For dialogs whose caller has named no buttons. */
@Component({
  selector: 'qor-modal-form-default-footer-buttons',
  imports: [AsyncPipe, ButtonComponent, TranslocoPipe],
  template: `
    @if (isBrowser) {
      <qor-button color="systemContrast" fill="transparent" (click)="content.closeForm()">{{
        'shared/actions.close.val' | transloco
      }}</qor-button>
    }
    <qor-button
      [color]="isBrowser ? 'systemContrast' : 'club'"
      [isLoading]="content.isLoading$ | async"
      (click)="content.submitForm()"
      >{{ (isBrowser ? 'shared/actions.ok.val' : 'shared/actions.confirm.val') | transloco }}</qor-button
    >
  `,
  styles: ':host { display: contents; }',
})
export class ModalFormDefaultFooterButtonsComponent {
  protected readonly content = inject(ModalFormContentComponent);
  protected readonly isBrowser = injectIsBrowser();
}
