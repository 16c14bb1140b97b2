/*
 * Asks for the name of a view and emits a DataView built from that name and an id. The id comes
 * from the view given to setDefaults, and is undefined when there was none. The same form can thus
 * serve for saving and for renaming, and whoever opens it supplies the rest of the view.
 */
import { Component } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { DataView } from '@data-grid/views/records/data-view';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';

const LONGEST_NAME = 50;

/** Names a saved view. */
@Component({
  selector: 'qor-data-grid-data-view-form',
  imports: [FormsUiModule, HintComponent, TextControlShellComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.data_views/actions.save_current_view.desc' | transloco" />
      <qor-text-control
        autoCapitalize="sentences"
        formControlName="name"
        [label]="'shared/labels.name.val' | transloco"
        [labelOnTop]="true"
      />
      <button type="submit" hidden></button>
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--qor-space-4);
    }
  `,
})
export class DataGridDataViewFormComponent extends BaseFormComponent<DataView> {
  readonly form = this.formBuilder.nonNullable.group({
    name: ['', [Validators.required, Validators.maxLength(LONGEST_NAME)]],
  });

  private edited?: DataView;

  setDefaults(view: DataView): void {
    this.edited = view;
    this.form.setValue({ name: view.name });
  }

  /**
   * An invalid form emits nothing, so neither an empty name nor one of 51 characters gets out. The
   * query of the edited view is not passed on, just its id.
   */
  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(new DataView({ ...this.form.getRawValue(), id: this.edited?.id }));
  }
}
