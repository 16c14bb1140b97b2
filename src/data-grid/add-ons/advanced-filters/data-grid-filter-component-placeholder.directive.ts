import { Directive } from '@angular/core';
import { IonDialogContentDirective } from '@kit/dialog/ion-dialog-content.directive';

/** Creates a filter in its place. */
@Directive({
  selector: '[qorDataGridFilterComponentPlaceholder]',
  hostDirectives: [
    {
      directive: IonDialogContentDirective,
      inputs: [
        'qorIonDialogContent: dataGridAdvancedFilterComponent',
        'qorIonDialogContentModule: dataGridAdvancedFilterModule',
        'qorIonDialogContentInjector: dataGridAdvancedFilterInjector',
        'qorIonDialogContentParams: dataGridAdvancedFilterParams',
      ],
      outputs: ['ionComponentRef: componentCreated'],
    },
  ],
})
export class DataGridFilterComponentPlaceholderDirective {}
