/*
 * Shows two ways to edit one text per language. In the first, the replicated control renders a
 * component from a configuration object; in the second, the page supplies the template for the
 * inner control itself. Both take the same language list, and their values are objects keyed by
 * its replicationId.
 */
import { Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { ReplicatedFormControlTplDirective } from '@forms/controls/replicated-value/replicated-form-control-tpl.directive';
import { DynamicReplicatedValueControlShellComponent } from '@forms/controls/replicated-value/dynamic-replicated-value-control-shell.component';
import { ReplicatedValueControlShellComponent } from '@forms/controls/replicated-value/replicated-value-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { ControlStatesComponent } from './control-states.component';
import { GALLERY_LANGUAGES } from './gallery-languages';

/**
 * In the filled example German is null, which shows a language that has no text yet.
 */
@Component({
  selector: 'qor-gallery-languages',
  imports: [
    ControlStatesComponent,
    DynamicReplicatedValueControlShellComponent,
    GalleryExampleComponent,
    ReactiveFormsModule,
    ReplicatedFormControlTplDirective,
    ReplicatedValueControlShellComponent,
    TextControlShellComponent,
  ],
  template: `
    <qor-gallery-control-states heading="A value for each language" [filled]="{ cs: 'Tábor', en: 'Camp', de: null }">
      <ng-template let-control>
        <qor-dynamic-replicated-value-control
          [formControl]="control"
          [replicatedDynamicControlComponentConfiguration]="title"
          [replicationDefinitions]="languages"
          [selectedReplication]="language()"
          (selectedReplicationChange)="language.set($event)"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-example heading="With a control of the page">
      <qor-replicated-value-control [formControl]="motto" [replicationDefinitions]="languages">
        <qor-text-control *qorReplicatedFormControlTpl="let control" label="Motto" [formControl]="control" />
      </qor-replicated-value-control>
    </qor-gallery-example>
  `,
})
export class LanguagesPage {
  protected readonly languages = GALLERY_LANGUAGES;
  /**
   * Makes the selected language a round trip: the control reads it as an input and its change
   * event writes it back. It starts on English, and controls rendered from the same template share
   * it.
   */
  protected readonly language = signal<string | undefined>('en');
  /**
   * Stands in for a template: the component to render and the inputs that are the same for every
   * language.
   */
  protected readonly title = {
    component: TextControlShellComponent,
    componentStaticInputs: { label: 'Title', helpText: 'Members read it in their language.' },
  };
  /**
   * The validator looks at the object as a whole, so null fails, while an object counts as filled
   * even if one of its texts is empty.
   */
  protected readonly motto = new FormControl({ cs: 'Spolu', en: 'Together', de: 'Zusammen' }, Validators.required);
}
