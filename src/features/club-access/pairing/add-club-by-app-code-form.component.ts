import { Component, viewChild } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { distinctUntilChanged, filter, map } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { IllustrationComponent } from '@kit/illustration/illustration.component';

const LENGTH = 6;

export interface AppCodeValue {
  app_code: string;
}

/** The code that a club gives its members. Its last digit submits it. */
@Component({
  selector: 'qor-add-club-by-app-code-form',
  imports: [IllustrationComponent, ReactiveFormsModule, TextControlShellComponent, TranslocoPipe],
  template: `
    <qor-illustration illustration="qor-welcome-dualtone" width="112px" />
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-text-control
        controlType="number"
        formControlName="app_code"
        mobileKeyboardEnterKeyType="done"
        placeholder="123456"
        [hideRequiredAsterisk]="true"
        [inputMask]="sixDigits"
        [label]="'modules.clubs/labels.app_code.val' | transloco"
        (keydown.enter)="$event.preventDefault(); submitForm()"
      />
    </form>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-4);
      justify-items: center;
    }

    qor-illustration {
      color: var(--theme-color-secondary-text);
      fill: var(--theme-color-secondary-translucent-base);
    }

    form {
      width: 100%;
    }
  `,
})
export class AddClubByAppCodeFormComponent extends BaseFormComponent<AppCodeValue> {
  private readonly control = viewChild.required(TextControlShellComponent);

  protected readonly sixDigits = /^\d{6}$/;

  readonly form = this.formBuilder.group({
    app_code: [
      null as string | null,
      [Validators.required, Validators.minLength(LENGTH), Validators.maxLength(LENGTH)],
    ],
  });

  constructor() {
    super();
    this.form.valueChanges
      .pipe(
        map(({ app_code }) => app_code),
        distinctUntilChanged(),
        filter((code) => code?.length === LENGTH),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.submitForm());
  }

  /** The dialog calls it. */
  afterDialogOpen(): void {
    this.control().focus();
    // A code that was pasted while the dialog was still coming.
    setTimeout(() => this.form.valid && this.submitForm());
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.form.getRawValue() as AppCodeValue);
  }
}
