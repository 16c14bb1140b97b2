import { JsonPipe } from '@angular/common';
import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { SeasonControlComponent, type SeasonControlValue } from '@features/teams/seasons/season-control.component';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { GalleryValueComponent } from '../frame/gallery-value.component';

@Component({
  selector: 'qor-gallery-seasons',
  imports: [
    ButtonComponent,
    GalleryExampleComponent,
    GalleryValueComponent,
    JsonPipe,
    ReactiveFormsModule,
    SeasonControlComponent,
  ],
  template: `
    <qor-gallery-example heading="A season, or all that run">
      <qor-season-control
        [formControl]="season"
        [isAllActiveSeasonsOptionAvailable]="true"
        [isNoSeasonAvailable]="true"
      />
      <qor-gallery-value name="Value">{{ season.value | json }}</qor-gallery-value>
      <qor-button fill="outline" size="small" (click)="season.setValue(1)">Write the last season</qor-button>
    </qor-gallery-example>

    <qor-gallery-example heading="Several seasons, beginning with the one that runs">
      <qor-season-control mode="multiple" [formControl]="seasons" [setActiveSeasonAsDefault]="true" />
      <qor-gallery-value name="Value">{{ seasons.value | json }}</qor-gallery-value>
    </qor-gallery-example>
  `,
})
export class SeasonsPage {
  protected readonly season = new FormControl<SeasonControlValue>(null);
  protected readonly seasons = new FormControl<SeasonControlValue>(null);
}
