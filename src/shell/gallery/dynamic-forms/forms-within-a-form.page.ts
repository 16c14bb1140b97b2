import { Component } from '@angular/core';
import { SampleFormComponent } from './sample-form.component';

@Component({
  selector: 'qor-gallery-forms-within-a-form',
  imports: [SampleFormComponent],
  template: `<qor-gallery-sample-form formId="samples/nested" />`,
})
export class FormsWithinAFormPage {}
