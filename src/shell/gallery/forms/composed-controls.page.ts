import { Component, signal } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { DynamicMultipliedValueControlShellComponent } from '@forms/controls/dynamic-multiplied-value/dynamic-multiplied-value-control-shell.component';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { ImmutableDynamicContentValueControlShellComponent } from '@forms/controls/immutable-dynamic-content-value/immutable-dynamic-content-value-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { FormOptionalItemComponent } from '@forms/optional-item/form-optional-item.component';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { VALUE_PROVIDERS } from '../ui-kit/value-providers';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-composed-controls',
  imports: [
    ButtonComponent,
    ControlStatesComponent,
    DynamicMultipliedValueControlShellComponent,
    FormOptionalItemComponent,
    GalleryExampleComponent,
    ImmutableDynamicContentValueControlShellComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
  ],
  template: `
    <qor-gallery-control-states heading="List of values" [filled]="['Saturday', 'Sunday']" [wrong]="['Saturday', ' ']">
      <ng-template let-control>
        <qor-dynamic-multiplied-value-control
          [minValuesCount]="2"
          [maxValuesCount]="4"
          [multipliedDynamicControlComponentConfiguration]="row"
          [singleControlValidators]="rowValidators"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Content" filled="never shown">
      <ng-template let-control>
        <qor-immutable-dynamic-content-value-control
          label="Member since"
          [dynamicContentValueItem]="content"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-example heading="A part that can be taken away">
      @if (hasPoll()) {
        <qor-form-optional-item title="Poll" (removeClick)="hasPoll.set(false)">
          <qor-text-control label="Question" />
        </qor-form-optional-item>
      } @else {
        <qor-button fill="outline" (click)="hasPoll.set(true)">Add a poll</qor-button>
      }
    </qor-gallery-example>
  `,
  providers: [VALUE_PROVIDERS],
})
export class ComposedControlsPage {
  protected readonly hasPoll = signal(true);
  protected readonly row: ControlComponentConfiguration = {
    component: TextControlShellComponent,
    componentStaticInputs: { label: 'Days that suit you', placeholder: 'Type an option', helpText: 'At least two.' },
  };
  protected readonly rowValidators = [Validators.required, Validators.pattern(/\S/)];
  protected readonly content = { dataTypeName: 'Date', value: new Date(2019, 8, 1) };
}
