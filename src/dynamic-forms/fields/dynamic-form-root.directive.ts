import { DestroyRef, Directive, ErrorHandler, Injector, Input, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import {
  type Observable,
  ReplaySubject,
  defer,
  distinctUntilChanged,
  filter,
  finalize,
  map,
  of,
  take,
  type Subscription,
} from 'rxjs';
import type { FieldErrorMessage } from '@core/errors/api-validation-error';
import { DebugError } from '@core/errors/debug-error';
import { LanguagesApiService } from '@core/i18n/api/languages-api.service';
import { deepEqual } from '@core/lib/deep-equal';
import { fillRedactedPath } from '@core/lib/fill-redacted-path';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { valuesEqual } from '@core/values/values-equal';
import type { DynamicFormSubmitMethod } from '../api/dynamic-form-submit-method';
import type { DynamicFormData } from '../api/dynamic-form-submit-value';
import type { DynamicControlDescription } from '../field-types/dynamic-control-description';
import { DynamicFormFieldType } from '../field-types/dynamic-form-field-type';
import type { DynamicFormChanges } from '../records/dynamic-form-changes';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';
import { isDynamicFormField } from '../records/dynamic-form-item-guards';
import { REMOVED_ITEMS_REGISTER, type RemovedItemsRegister } from '../sub-forms/removed-items-register.token';
import { createDynamicControl } from './create-dynamic-control';
import type { FormReplications } from './form-replications';
import type { FieldRegistration, FieldWatcher, RegisteredField } from './registered-field';
import { RefusedValues } from './refused-values';
import { RemovedItems } from './removed-items';
import { type FieldWatch, watchFieldChanges } from './watch-field-changes';
import { withoutPasswords } from './without-passwords';

type ComponentUpdateFn = (field: DynamicFormFieldItem, control: DynamicControlDescription) => void;

/** The values of a form as the gateway knows them, by the paths of the fields. */
type KnownValues = Map<string, unknown>;

/**
 * Knows all fields of a form, also those of steps that aren't shown: gives them their controls, gathers their values, and
 * talks to the gateway while the user fills them in. Whatever the gateway answers, a newer input of the user stays.
 */
@Directive({
  selector: '[qorDynamicFormRoot]',
  providers: [{ provide: REMOVED_ITEMS_REGISTER, useExisting: DynamicFormRoot }],
})
export class DynamicFormRoot implements RemovedItemsRegister {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);

  readonly rootControl = input.required<FormGroup>();
  readonly submitMethod = input<DynamicFormSubmitMethod>();
  /** Speaks when the gateway has nothing against the values. */
  readonly validateChangedValueFn$ = input<(value: DynamicFormData) => Observable<unknown>>();
  readonly updateChangedItemsFn$ =
    input<(value: DynamicFormData) => Observable<DynamicFormChanges | null | undefined>>();

  private readonly fields = new Map<string, RegisteredField>();
  private readonly componentUpdateFns = new Map<string, ComponentUpdateFn>();
  private readonly removedItems = new RemovedItems();
  private readonly refusedValues = new RefusedValues();
  /** Of the answers that are still awaited. */
  private readonly knownValues = new Set<KnownValues>();
  /** The field in which the user is writing: its control hands the text over only when it is left. */
  private busyPath?: string;
  private busyFieldUpdate?: () => void;

  private readonly selectedReplicationId$ = new ReplaySubject<string>(1);
  readonly replications: FormReplications = {
    availableMultilingualReplicationDefinitions$: defer(() =>
      this.injector.get(LanguagesApiService).getMultilingualReplicationDefinitions(),
    ).pipe(shareUntilDestroyed()),
    selectedMultilingualReplicationId$: this.selectedReplicationId$.pipe(filter(Boolean), distinctUntilChanged()),
    selectReplication: (id) => this.selectedReplicationId$.next(id),
  };

  /** The language to begin with. */
  @Input() set selectedMultilingualReplicationId(id: string | null | undefined) {
    if (id) this.replications.selectReplication(id);
  }

  constructor() {
    this.destroyRef.onDestroy(() => {
      for (const { reactivity, serverValidation } of this.fields.values()) {
        reactivity?.subscription.unsubscribe();
        serverValidation?.subscription.unsubscribe();
      }
      this.selectedReplicationId$.complete();
    });
  }

  createDynamicControl(field: DynamicFormFieldItem): DynamicControlDescription {
    return createDynamicControl({ field, submitMethod: this.submitMethod() }, this.replications, this.errorHandler);
  }

  /** The control must stand in the form already. */
  registerExistingFormFieldItem(path: string, registration: FieldRegistration): void {
    const control = this.rootControl().get(path);
    if (!control) return;
    const known = this.fields.get(path);
    const field: RegisteredField = { ...registration, control };
    this.fields.set(path, field);

    // Controls may have added validators of their own.
    control.removeValidators([...(known?.dynamicControl.validators ?? [])]);
    control.addValidators([this.refusedValues.validator, ...(registration.dynamicControl.validators ?? [])]);
    this.applyAvailability(path, field);

    const { item } = registration.fieldItem;
    field.reactivity = this.keepWatcher(path, known?.reactivity, item.reactivityAffectedFieldNames, (paths) =>
      this.watchReactivity(path, paths),
    );
    field.serverValidation = this.keepWatcher(path, known?.serverValidation, item.serverValidatedFieldNames, (paths) =>
      this.watchServerValidation(path, paths),
    );
  }

  registerFormFieldControlComponentUpdateFn(path: string, update: ComponentUpdateFn): void {
    this.componentUpdateFns.set(path, update);
  }

  unregisterFormFieldControlComponentUpdateFn(path: string): void {
    this.componentUpdateFns.delete(path);
    this.releaseField(path);
  }

  /** The user writes in the field. What the gateway says about it waits until it is left. */
  holdField(path: string): void {
    if (path !== this.busyPath) this.releaseField(this.busyPath);
    this.busyPath = path;
  }

  /** The user has left the field, and its control has handed over what was written. */
  releaseField(path: string | undefined): void {
    if (path !== this.busyPath) return;
    const update = this.busyFieldUpdate;
    this.busyPath = this.busyFieldUpdate = undefined;
    update?.();
  }

  /** Nothing has to be right in an item of a sub-form that the user has removed. */
  toggleRemovedItem(itemPath: string, removeButtonPath: string, isRemoved: boolean): void {
    this.removedItems.toggle(itemPath, removeButtonPath, isRemoved);
    for (const [path, field] of this.fields) if (path.startsWith(`${itemPath}.`)) this.applyAvailability(path, field);
  }

  getValue(): DynamicFormData {
    return this.getPartialValue([...this.fields.keys()]);
  }

  getPartialValue(paths: readonly string[]): DynamicFormData {
    return Object.fromEntries(paths.map((path) => [path, this.getControlValue(path)]));
  }

  /** As it is sent; undefined when it isn't. */
  getControlValue(path: string): unknown {
    const field = this.fields.get(path);
    return field && !field.fieldItem.item.isValueIgnored ? toSentValue(field, field.control.value) : undefined;
  }

  getFormFieldLabel(path: string): string | undefined {
    const field = this.fields.get(path);
    return field?.createLabel(field.fieldItem.item.label);
  }

  triggerServerValidation(paths: readonly string[]): Observable<unknown> {
    return this.validateChangedValueFn$()?.(this.getPartialValue(paths)).pipe(take(1)) ?? of(undefined);
  }

  updatePartialFormItems(changes: DynamicFormChanges['changed_items'], knownValues?: KnownValues): void {
    for (const [path, item] of Object.entries(changes)) {
      if (!isDynamicFormField(item)) {
        this.report('Item was not updated, only updating of fields is currently supported.', {
          item: withoutPasswords(item),
        });
        return;
      }
      this.updateFormFieldConfiguration(path, item.item, knownValues);
    }
  }

  updateFormFieldErrors(paths: readonly string[], errors: DynamicFormChanges['errors'] | null): void {
    for (const path of paths) {
      const message = errors?.[`data.${path}`];
      if (message) this.refuseValue(path, message);
    }
  }

  refuseValue(path: string, message: FieldErrorMessage): void {
    const control = this.fields.get(path)?.control;
    if (control) this.refusedValues.refuse(control, message);
  }

  /** The gateway has been asked again, or is about to be. */
  takeBackRefusals(paths: Iterable<string> = this.fields.keys()): void {
    for (const path of paths) {
      const control = this.fields.get(path)?.control;
      if (control) this.refusedValues.takeBack(control);
    }
  }

  private updateFormFieldConfiguration(path: string, item: DynamicFormFieldItem, knownValues?: KnownValues): void {
    const field = this.fields.get(path);
    if (!field) return;
    if (path === this.busyPath) {
      this.busyFieldUpdate = () => this.updateFormFieldConfiguration(path, item, knownValues);
      return;
    }
    const { control, fieldItem } = field;
    fieldItem.item = item;
    const dynamicControl = this.createDynamicControl(item);
    const isNewerInput = knownValues && !isSameValue(field, control.value, knownValues.get(path));
    if (!isNewerInput && !isSameValue({ ...field, dynamicControl }, control.value, dynamicControl.state.value)) {
      control.setValue(dynamicControl.state.value, { emitEvent: false });
      for (const values of this.knownValues) values.set(path, control.value);
    }
    this.registerExistingFormFieldItem(path, { ...field, dynamicControl });
    control.updateValueAndValidity();
    this.componentUpdateFns.get(path)?.(item, dynamicControl);
  }

  private applyAvailability(path: string, { control, dynamicControl }: RegisteredField): void {
    const isDisabled = dynamicControl.state.disabled || this.removedItems.holds(path);
    if (isDisabled === control.disabled) return;
    if (isDisabled) control.disable();
    else control.enable();
  }

  private keepWatcher(
    path: string,
    watcher: FieldWatcher | undefined,
    relatedNames: readonly string[] | undefined,
    watch: (relatedPaths: readonly string[]) => Subscription,
  ): FieldWatcher | undefined {
    const { parentPath = '' } = this.fields.get(path) ?? {};
    const resolve = (name: string) =>
      fillRedactedPath({ placeholder: '@', original: parentPath, redacted: name }) ?? name;
    const relatedPaths = relatedNames && [...new Set([path, ...relatedNames.map(resolve)])];
    if (watcher && relatedPaths && deepEqual(watcher.relatedPaths, relatedPaths)) return watcher;
    watcher?.subscription.unsubscribe();
    return relatedPaths && { relatedPaths, subscription: watch(relatedPaths) };
  }

  private watchReactivity(path: string, relatedPaths: readonly string[]): Subscription {
    return this.watchField(path, () => this.askForChanges(relatedPaths)).subscribe(({ changes, knownValues }) => {
      this.updatePartialFormItems(changes?.changed_items ?? {}, knownValues);
      this.updateFormFieldErrors(relatedPaths, changes?.errors ?? null);
    });
  }

  private watchServerValidation(path: string, relatedPaths: readonly string[]): Subscription {
    return this.watchField(path, () => this.triggerServerValidation(relatedPaths)).subscribe(() =>
      this.takeBackRefusals(relatedPaths),
    );
  }

  private askForChanges(
    relatedPaths: readonly string[],
  ): Observable<{ changes: DynamicFormChanges | null | undefined; knownValues: KnownValues }> {
    const knownValues: KnownValues = new Map([...this.fields].map(([path, { control }]) => [path, control.value]));
    const changes$ = this.updateChangedItemsFn$()?.(this.getPartialValue(relatedPaths)) ?? of(null);
    this.knownValues.add(knownValues);
    return changes$.pipe(
      take(1),
      map((changes) => ({ changes, knownValues })),
      finalize(() => this.knownValues.delete(knownValues)),
    );
  }

  private watchField<T>(path: string, ask: FieldWatch<T>['ask']): Observable<T> {
    const field = (): RegisteredField => this.fields.get(path) as RegisteredField;
    return watchFieldChanges(field().control, {
      ask,
      isSame: (before, now) => isSameValue(field(), before, now),
      reportFailure: (error) => this.errorHandler.handleError(error),
      reportTooFrequentEmissions: (error) =>
        this.report('TooFrequentEmissionsError when triggering server items update.', {
          original_error: error,
          control_name: path,
          ...(field().fieldItem.item.type !== DynamicFormFieldType.password && {
            current_value: field().control.value,
          }),
        }),
    });
  }

  private report(message: string, extra: Readonly<Record<string, unknown>>): void {
    this.errorHandler.handleError(new DebugError(`[DynamicForms]: ${message}`, extra));
  }
}

function toSentValue({ dynamicControl: { valueModifiers } }: FieldRegistration, value: unknown): unknown {
  return valueModifiers ? valueModifiers.beforeFormSubmit(value) : value;
}

/** Controls may write one value in several ways; what counts is what the gateway would get. */
function isSameValue(field: FieldRegistration, one: unknown, other: unknown): boolean {
  return valuesEqual(one, other) || deepEqual(toSentValue(field, one), toSentValue(field, other));
}
