import { Component, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { delay, distinctUntilChanged, filter, map, of } from 'rxjs';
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
  private readonly isLoading$ = this.modalFormProperties?.isLoading$ ?? of(false);
  private readonly isLoading = toSignal(this.isLoading$, { initialValue: false });
  private sentCode?: string | null;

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
    this.isLoading$
      .pipe(
        filter((isLoading) => !isLoading),
        // The dialog listens again a moment later.
        delay(0),
        filter(() => this.form.valid && this.form.value.app_code !== this.sentCode),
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

  /** A code that is corrected while the one before is looked up goes out when that has ended. */
  submitForm(): void {
    if (this.isLoading()) return;
    this.validateForm();
    if (!this.form.valid) return;
    const value = this.form.getRawValue() as AppCodeValue;
    this.sentCode = value.app_code;
    this.emitValue(value);
  }
}
