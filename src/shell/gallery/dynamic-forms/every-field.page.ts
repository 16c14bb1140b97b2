import { Component } from '@angular/core';
import { SampleFormComponent } from './sample-form.component';

@Component({
  selector: 'qor-gallery-every-field',
  imports: [SampleFormComponent],
  template: `<qor-gallery-sample-form formId="samples/every-field" />`,
})
export class EveryFieldPage {}
