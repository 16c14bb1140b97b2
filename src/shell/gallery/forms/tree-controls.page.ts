import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ControlStatesComponent } from './control-states.component';
import { PlaceControlComponent } from './place-control.component';

@Component({
  selector: 'qor-gallery-tree-controls',
  imports: [ControlStatesComponent, PlaceControlComponent, ReactiveFormsModule],
  template: `
    <qor-gallery-control-states heading="A place within a place" [filled]="2">
      <ng-template let-control>
        <qor-gallery-place-control label="Place" childPlaceholder="Where exactly?" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class TreeControlsPage {}
