/*
 * Lets the user pick an export handler and, where it has several, a file format, and emits both as
 * one value. The options input starts a request for the handlers, and the answer selects the first
 * one in the form. From there signals lead on: the form value gives the selected handler, the
 * handler gives its formats, and a subscription puts the first format into the form. After a
 * failure `retry$` starts the request anew.
 */
import { AsyncPipe } from '@angular/common';
import { Component, ErrorHandler, computed, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import {
  EMPTY,
  type Observable,
  Subject,
  catchError,
  distinctUntilChanged,
  map,
  startWith,
  switchMap,
  tap,
} from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DataViewExportHandlersApiService } from '@data-grid/views/api/data-view-export-handlers-api.service';
import { DataViewsApiModule } from '@data-grid/views/api/data-views-api.module';
import type { DataViewExportHandlersOptions } from '@data-grid/views/data-view-export-handlers-options';
import type { DataViewExportHandler } from '@data-grid/views/records/data-view-export-handler';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import type { ExportHandlerChoice } from './export-handler-choice';

/** Chooses how a grid is exported. Other forms may hold it; they hide its footer and call `submitForm`. */
@Component({
  selector: 'qor-select-export-handler-form',
  imports: [
    AlertComponent,
    AsyncPipe,
    ButtonComponent,
    DataViewsApiModule,
    FormsUiModule,
    ModalFormFooterComponent,
    SelectControlShellComponent,
    SkeletonComponent,
    TranslocoPipe,
  ],
  template: `
    @if (handlers(); as handlers) {
      <form [formGroup]="form" (ngSubmit)="submitForm()">
        @if (handlers.length) {
          <qor-select-control
            formControlName="exportType"
            [helpText]="selectedHandler()?.note"
            [label]="'modules.data_views/labels.export_type.val' | transloco"
            [labelOnTop]="labelOnTop()"
            [options]="handlerOptions()"
          />
        }
        @if (formats().length > 1) {
          <qor-select-control
            formControlName="fileType"
            [label]="'modules.data_views/labels.export_format.val' | transloco"
            [labelOnTop]="labelOnTop()"
            [options]="formats()"
          />
        } @else if (!formats().length) {
          <qor-alert qorAtom="warning" [heading]="'modules.data_views/hints.no_export_available.title' | transloco" />
        }
        <qor-form-errors />
        @if (isFooterVisible() && formats().length) {
          <qor-modal-form-footer>
            <qor-button [isLoading]="isExporting$ | async" (click)="submitForm()">{{
              'modules.data_views/actions.export_data.val' | transloco
            }}</qor-button>
          </qor-modal-form-footer>
        }
        <button type="submit" hidden></button>
      </form>
    } @else if (hasFailed()) {
      <qor-alert
        qorAtom="danger"
        [actions]="[{ type: 'button', title: 'shared/actions.try_again.val' | transloco, action: loadAgain }]"
        [heading]="'shared/labels.fail.val' | transloco"
      />
    } @else {
      <qor-skeleton variant="form-item" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }

    form {
      display: grid;
      gap: var(--qor-space-4);
    }
  `,
})
export class SelectExportHandlerFormComponent extends BaseFormComponent<ExportHandlerChoice> {
  private readonly handlersApi = inject(DataViewExportHandlersApiService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly retry$ = new Subject<void>();

  readonly dataViewExportHandlersOptions = input.required<DataViewExportHandlersOptions>();
  readonly labelOnTop = input(true);
  readonly isFooterVisible = input(true);

  readonly form = this.formBuilder.group({
    exportType: this.formBuilder.control<string | null>(null),
    fileType: this.formBuilder.control<string | null>(null),
  });

  protected readonly isExporting$ = this.modalFormProperties?.isLoading$;
  protected readonly hasFailed = signal(false);

  /**
   * Undefined until the first answer, which the template shows as loading or failed; an empty list
   * is truthy and shows the form with its warning. `startWith` loads at once for each set of
   * options, and `retry$` repeats with the same ones. `switchMap` drops an answer still under way
   * when newer options or a retry come.
   */
  protected readonly handlers = toSignal(
    toObservable(this.dataViewExportHandlersOptions).pipe(
      switchMap((options) =>
        this.retry$.pipe(
          startWith(null),
          map(() => options),
        ),
      ),
      switchMap((options) => this.load(options)),
      tap((handlers) => this.form.controls.exportType.setValue(handlers[0]?.id ?? null)),
    ),
  );
  /**
   * `valueChanges` does not replay, so this must subscribe before the first answer sets the
   * control. It does, because `toObservable` emits from an effect, after construction.
   */
  private readonly exportType = toSignal(this.form.controls.exportType.valueChanges);

  protected readonly selectedHandler = computed(
    () => this.handlers()?.find(({ id }) => id === this.exportType()) ?? null,
  );
  /**
   * The format `xlsx` is offered as `XLSX`, while the form keeps `xlsx`. Without a selected
   * handler the list is empty, which brings up the warning and hides the footer.
   */
  protected readonly formats = computed(() =>
    (this.selectedHandler()?.supported_formats ?? []).map(({ format }) => ({
      value: format,
      label: format.toUpperCase(),
    })),
  );
  /** A single format stands beside the name and need not be chosen. */
  protected readonly handlerOptions = computed(() =>
    (this.handlers() ?? []).map((handler) => {
      const { id, label, supported_formats: formats } = handler;
      // A handler labelled `Table` whose one format is `xlsx` is listed as `Table (xlsx)`; with
      // two formats it stays `Table`.
      const suffix = formats.length === 1 ? ` (${formats[0].format})` : '';
      return { value: id, label: label + suffix, originalValue: handler };
    }),
  );

  constructor() {
    super();
    // A handler loaded again under the same id counts as unchanged, so a chosen `csv` is not set
    // back to a first format `xlsx`. Another id sets its own first format; no handler, or one
    // without formats, sets null.
    toObservable(this.selectedHandler)
      .pipe(
        distinctUntilChanged((before, now) => !!before && before.id === now?.id),
        takeUntilDestroyed(),
      )
      .subscribe((handler) => this.form.controls.fileType.setValue(handler?.supported_formats[0]?.format ?? null));
  }

  /**
   * The alert receives this as a plain function value, so it must be an arrow function to keep
   * `this`.
   */
  protected readonly loadAgain = (): void => this.retry$.next();

  /**
   * Reached from the footer button and from the form's own submit. An invalid form emits nothing.
   * The value carries the whole handler record, since the export needs its id and its `can_use`
   * flags.
   */
  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    this.emitValue({ exportHandler: this.selectedHandler(), fileType: this.form.controls.fileType.value });
  }

  /** Nothing is lost when the dialog closes. */
  override registerAsSafelyDeactivatedForm(): void {
    return;
  }

  private load(options: DataViewExportHandlersOptions): Observable<DataViewExportHandler[]> {
    // Cleared before every request, so a retry shows the skeleton again instead of the alert.
    this.hasFailed.set(false);
    return this.handlersApi.getAvailableHandlers(options).pipe(
      catchError((error: unknown) => {
        this.errorHandler.handleError(error);
        this.hasFailed.set(true);
        // Ends this one request only: the error is caught inside the inner stream, so the outer
        // one lives on and `retry$` still works.
        return EMPTY;
      }),
    );
  }
}
