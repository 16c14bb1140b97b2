/*
 * Opens the example form in a dialog and plays a server that may fail the first attempt, and also
 * opens a problem report whose sending keeps failing. A button's text is at once its label and the
 * key of the first answer. Each submitted value is added to a signal that the page prints, then an
 * answer follows after a short delay. Nothing here goes over the network.
 */
import { JsonPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { EMPTY, type Observable, of, switchMap, throwError, timer } from 'rxjs';
import { ApiValidationError } from '@core/errors/api-validation-error';
import { ProblemReport } from '@core/errors/problem-report';
import { FailedReportFormService } from '@core/platform/failed-report-form.service';
import { ToastService } from '@core/platform/toast.service';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { ModalFailedReportFormService } from '@forms/problem-reporting/modal-failed-report-form.service';
import { SafelyDeactivatedFormsService } from '@forms/safe-deactivation/safely-deactivated-forms.service';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { ExampleFormComponent } from './example-form.component';

/** What the gateway answers to the first attempt; it accepts the second one. */
const FIRST_ANSWERS: Readonly<Record<string, () => Observable<never>>> = {
  'Refuses two fields first': () =>
    throwError(
      () =>
        new ApiValidationError([
          { fieldPath: 'name', validationError: 'Closed' },
          { fieldPath: 'limit', validationError: 'One a day' },
        ]),
    ),
  'Is busy first': () => EMPTY,
  'Isn’t reached first': () => throwError(() => new Error('No connection')),
};

@Component({
  selector: 'qor-gallery-forms-in-dialogs',
  imports: [ButtonComponent, GalleryExampleComponent, JsonPipe],
  template: `
    <qor-gallery-example heading="A form in a dialog, while the gateway …">
      @for (answer of answers; track answer) {
        <qor-button fill="outline" (click)="open(answer)">{{ answer }}</qor-button>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="A problem report that didn’t arrive">
      <qor-button fill="outline" (click)="openReport()">Send it again</qor-button>
    </qor-gallery-example>
    <qor-gallery-example heading="What the gateway has received">
      <output>{{ received() | json }}</output>
    </qor-gallery-example>
  `,
  styles: `
    qor-button {
      margin-block-end: var(--qor-space-2);
    }

    output {
      font-size: var(--qor-text-s);
      overflow-wrap: anywhere;
      white-space: pre-wrap;
    }
  `,
  // As in a member's part of the app, where forms ask before they close.
  providers: [
    SafelyDeactivatedFormsService,
    ModalFormService,
    { provide: FailedReportFormService, useClass: ModalFailedReportFormService },
  ],
})
export class FormsInDialogsPage {
  private readonly modalForms = inject(ModalFormService);
  /**
   * The page's own providers map this token to ModalFailedReportFormService, so reports opened
   * here appear as that modal form.
   */
  private readonly failedReports = inject(FailedReportFormService);
  private readonly toasts = inject(ToastService);

  /**
   * The first entry has no key in FIRST_ANSWERS, so its lookup gives undefined and the first
   * attempt already succeeds.
   */
  protected readonly answers = ['Saves it', ...Object.keys(FIRST_ANSWERS)];
  /**
   * Holds every attempt, including those that are then refused.
   */
  protected readonly received = signal<readonly unknown[]>([]);

  /**
   * Each sending of the report fails with the same refusal, so the form can be seen handling a
   * failure however often it is tried.
   */
  protected openReport(): void {
    const report = new ProblemReport('Refused', { shortcut: 'EXAMPLE', payload: {} });
    const refusal = new ApiValidationError([{ fieldPath: 'Error', validationError: 'Failed to submit the report' }]);
    this.failedReports.open(report, () => throwError(() => refusal));
  }

  protected open(answer: string): void {
    // The counter lives in this call, so each opened dialog starts again from 0.
    let attempts = 0;
    this.modalForms.create({
      modalTitle$: of('New member'),
      formComponent: { standaloneComponent: ExampleFormComponent },
      // Runs once for each submit. With “Is busy first”, attempt 0 waits 600 ms and completes
      // without a value; attempt 1 waits as long and returns what was submitted.
      afterSubmit$: (value: unknown) => {
        // A new array is needed because a signal compares by identity; pushing into the old one
        // would not update the page.
        this.received.update((all) => [...all, value]);
        // The postfix increment yields the old count: 0 looks up the first answer, 1 and above
        // skip it. Of the two fields refused under “Refuses two fields first”, name is a control
        // of the form and limit is not.
        const firstAnswer = attempts++ ? undefined : FIRST_ANSWERS[answer];
        return timer(600).pipe(switchMap((): Observable<unknown> => firstAnswer?.() ?? of(value)));
      },
      observer: () => this.toasts.success('Saved'),
    });
  }
}
