import { Component } from '@angular/core';
import { SampleFormComponent } from './sample-form.component';

@Component({
  selector: 'qor-gallery-form-in-steps',
  imports: [SampleFormComponent],
  template: `<qor-gallery-sample-form formId="samples/three-steps" />`,
})
export class FormInStepsPage {}
