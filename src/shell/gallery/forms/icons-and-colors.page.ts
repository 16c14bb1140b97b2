/*
 * Shows the icon control and the preset colour control, each bound to the form control that the
 * states component passes into its template. The class is empty because the template needs nothing
 * from it.
 */
import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SinglePresetColorControlShellComponent } from '@forms/controls/preset-color/single-preset-color-control-shell.component';
import { RemoteIconControlShellComponent } from '@forms/controls/remote-icon/remote-icon-control-shell.component';
import { ControlStatesComponent } from './control-states.component';

/**
 * Both controls hold plain strings: the icon its name, the colour a hex code with the leading
 * hash. That is why filled is written as a simple attribute, without a binding.
 */
@Component({
  selector: 'qor-gallery-icons-and-colors',
  imports: [
    ControlStatesComponent,
    ReactiveFormsModule,
    RemoteIconControlShellComponent,
    SinglePresetColorControlShellComponent,
  ],
  template: `
    <qor-gallery-control-states heading="Icon" filled="soccer-ball">
      <ng-template let-control>
        <qor-remote-icon-control iconColor="#e94938" label="Icon" placeholder="Ball" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Colour" filled="#2563eb">
      <ng-template let-control>
        <qor-single-preset-color-control label="Colour" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class IconsAndColorsPage {}
