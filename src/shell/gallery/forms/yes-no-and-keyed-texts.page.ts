import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { KeyValueTextControl } from '@forms/controls/key-value-text/key-value-text-control.component';
import { NullableBooleanSelectControl } from '@forms/controls/base-select/nullable-boolean-select-control.component';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-yes-no-and-keyed-texts',
  imports: [ControlStatesComponent, KeyValueTextControl, NullableBooleanSelectControl, ReactiveFormsModule],
  template: `
    <qor-gallery-control-states heading="Yes, no or not set" [filled]="true" [wrong]="undefined">
      <ng-template let-control>
        <qor-nullable-boolean-select-control label="Can swim" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Text with a key" [filled]="{ key: 7, value: 'Captain' }">
      <ng-template let-control>
        <qor-key-value-text-control label="Role" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class YesNoAndKeyedTextsPage {}
