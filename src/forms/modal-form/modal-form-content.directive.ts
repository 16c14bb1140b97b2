import { Directive } from '@angular/core';
import { IonDialogContentDirective } from '@kit/dialog/ion-dialog-content.directive';

/** Creates a component that only the caller of the dialog knows, in its place. */
@Directive({
  selector: '[qorModalFormContent]',
  hostDirectives: [
    {
      directive: IonDialogContentDirective,
      inputs: [
        'qorIonDialogContent: qorModalFormContent',
        'qorIonDialogContentModule: qorModalFormContentModule',
        'qorIonDialogContentParams: qorModalFormContentParams',
        'qorIonDialogContentInjector: qorModalFormContentInjector',
      ],
      outputs: ['ionComponentRef: componentRef'],
    },
  ],
})
export class ModalFormContentDirective {}
