import { Component, type SimpleChanges, inject, signal, viewChildren } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, type ValidatorFn } from '@angular/forms';
import { Subscription, of } from 'rxjs';
import { isDeepBlank } from '@core/lib/is-deep-blank';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DynamicControlDirective } from '@forms/controls/dynamic-control/dynamic-control.directive';
import { setEnabledQuietly } from '@forms/form-base/set-enabled';
import {
  BaseVersatileReplicatedValueControl,
  type ReplicatedValue,
} from './base-versatile-replicated-value-control.component';
import { errorsOfReplication } from './errors-of-replication';
import { REPLICATION_ACTIONS } from './replication-actions.token';

/**
 * Keeps a form of its own with a control for each version. The outer form gets the record of all of them whenever one
 * has been left; in return the versions show what is wrong with the whole value.
 */
@Component({ selector: 'qor-base-replicated-value-control', template: '' })
export abstract class BaseReplicatedValueControl extends BaseVersatileReplicatedValueControl {
  private readonly actions = inject(REPLICATION_ACTIONS, { optional: true });
  private readonly dynamicControls = viewChildren(DynamicControlDirective);

  /** What was asked for last. It may exist only later. */
  private wantedReplication?: string | null;
  private isInitialized = false;
  private valueWatcher = Subscription.EMPTY;
  /** The versions as the outer form knows them, as JSON. */
  private knownValue = '';

  protected readonly internalForm = signal(new FormGroup<Record<string, FormControl<unknown>>>({}));
  protected readonly selectedId = signal<string | undefined>(undefined);
  protected readonly replicationSelectorVisible = toSignal(this.actions?.isReplicationsVisible$ ?? of(true));

  override ngOnInit(): void {
    super.ngOnInit();
    this.isInitialized = true;
    this.initInternalForm();
    this.isDisabled$.subscribe(() => this.applyDisabledState());
    const untilDestroyed = <T>() => takeUntilDestroyed<T>({ destroyRef: this.destroyRef });
    this.ngControl?.control?.statusChanges.pipe(untilDestroyed()).subscribe(() => this.showOuterErrors());
    this.actions?.replicationSelected?.pipe(untilDestroyed()).subscribe((id) => this.setSelectedReplication(id));
  }

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    if ('selectedReplication' in changes) this.wantedReplication = this.selectedReplication;
    if ('replicationDefinitions' in changes) {
      this.actions?.availableReplicationsCount$?.next(this.replicationDefinitions?.length ?? 0);
      if (this.isInitialized) this.initInternalForm();
    }
    if ('selectedReplication' in changes || 'replicationDefinitions' in changes) this.updateSelectedReplication();
  }

  override ngOnDestroy(): void {
    this.valueWatcher.unsubscribe();
    super.ngOnDestroy();
  }

  /** The versions that exist take it over; for others it waits. */
  override writeValue(value: ReplicatedValue | null | undefined): void {
    super.writeValue(unwrap(value));
    if (this.isInitialized) this.showValue();
  }

  setSelectedReplication(id: string | undefined): void {
    this.wantedReplication = id;
    this.updateSelectedReplication();
  }

  protected override focusHandler(): void {
    this.dynamicControls()
      .find(({ name }) => name === this.selectedId())
      ?.focus();
  }

  /** One that doesn't exist is replaced by the default. Before there is anything to choose from, nothing is said. */
  private updateSelectedReplication(): void {
    if (!this.replicationDefinitions && !this.selectedId()) return;
    const definitions = this.replicationDefinitions ?? [];
    const selected =
      definitions.find(({ replicationId }) => replicationId === this.wantedReplication) ??
      definitions.find(({ isDefault }) => isDefault) ??
      definitions.at(0);
    this.selectedId.set(selected?.replicationId);
    this.selectedReplicationChange.emit(selected?.replicationId);
  }

  private initInternalForm(): void {
    const ids = (this.replicationDefinitions ?? []).map(({ replicationId }) => replicationId);
    const form = new FormGroup(Object.fromEntries(ids.map((id) => [id, this.createControl(id)])));
    this.valueWatcher.unsubscribe();
    this.internalForm.set(form);
    this.knownValue = JSON.stringify(form.getRawValue());
    this.valueWatcher = form.valueChanges.subscribe(() => this.reportValue());
    if (ids.length && this.value$.value) {
      this.showValue();
      this.dropOtherVersions();
    }
    this.applyDisabledState();
    this.showOuterErrors();
  }

  private createControl(id: string): FormControl<unknown> {
    const outerValidator = this.getNgControlControlValidators();
    const outerErrors: ValidatorFn = () => errorsOfReplication(this.ngControl?.control?.errors, id);
    return new FormControl<unknown>(null, {
      updateOn: 'blur',
      validators: outerValidator ? [outerValidator, outerErrors] : [outerErrors],
    });
  }

  private showValue(): void {
    const form = this.internalForm();
    const value = this.value$.value;
    if (!value || (isDeepBlank(value) && !isDeepBlank(form.getRawValue()))) return form.reset();
    for (const [id, control] of Object.entries(form.controls))
      control.setValue(value[id] ?? null, { emitEvent: false });
    this.knownValue = JSON.stringify(form.getRawValue());
  }

  /** Of languages that the club no longer uses. */
  private dropOtherVersions(): void {
    if (JSON.stringify(this.value$.value) !== this.knownValue)
      this.handleModelChange(this.internalForm().getRawValue(), { isSilent: true });
  }

  private reportValue(): void {
    const value = this.internalForm().getRawValue();
    const json = JSON.stringify(value);
    if (json === this.knownValue) return;
    this.knownValue = json;
    this.handleModelChange(value);
    this.handleBlur();
  }

  private showOuterErrors(): void {
    const outer = this.ngControl?.control;
    for (const control of Object.values(this.internalForm().controls)) {
      if (outer?.invalid && outer.dirty) {
        control.markAsDirty();
        control.markAsTouched();
      }
      control.updateValueAndValidity();
    }
  }

  private applyDisabledState(): void {
    setEnabledQuietly(!this.isDisabled$.value, this.internalForm());
  }
}

/** Some callers hand the record over in a wrapper. */
function unwrap(value: ReplicatedValue | null | undefined): ReplicatedValue | null | undefined {
  return isPlainRecord(value) && value['ɵisReplicatedValueInstance'] ? (value['value'] as ReplicatedValue) : value;
}
