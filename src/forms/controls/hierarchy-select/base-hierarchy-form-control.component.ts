import { Component, Input, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { distinctUntilChanged } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { setEnabledQuietly } from '@forms/form-base/set-enabled';
import { HierarchyFulltextSelectControlComponent } from './hierarchy-fulltext-select-control.component';

/**
 * Base of controls for a record of a certain tree. A subclass names the select of its levels and shows them:
 *
 *     <div [formGroup]="internalForm">
 *       <qor-hierarchy-fulltext-select-control
 *         formControlName="hierarchy_model_id"
 *         [childPlaceholder]="childPlaceholder"
 *         [fulltextSelectControlComponent]="fulltextSelectControlComponent()"
 *         [hierarchyControlsDataFn$]="hierarchyControlsDataFn$"
 *         [label]="label"
 *         [ngControlForValidationStatus]="ngControl"
 *       />
 *     </div>
 */
@Component({ selector: 'qor-base-hierarchy-form-control', template: '' })
export abstract class BaseHierarchyFormControl extends BaseVersatileFormControl<number> {
  @Input() childPlaceholder?: string | null;

  protected override readonly isChosen = true;
  protected readonly internalForm = new FormGroup({ hierarchy_model_id: new FormControl<number | null>(null) });
  protected readonly fulltextSelectControlComponent = signal<ControlComponentConfiguration | null>(null);

  private readonly levels = viewChild(HierarchyFulltextSelectControlComponent);

  protected abstract getFulltextSelectControlComponent(): ControlComponentConfiguration;

  override ngOnInit(): void {
    super.ngOnInit();
    const { hierarchy_model_id: id } = this.internalForm.controls;
    id.valueChanges
      .pipe(distinctUntilChanged(), takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((value) => this.handleModelChange(value));
    this.isDisabled$
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((isDisabled) => setEnabledQuietly(!isDisabled, id));
    this.fulltextSelectControlComponent.set(this.getFulltextSelectControlComponent());
  }

  override writeValue(id: number | null | undefined): void {
    super.writeValue(id);
    this.internalForm.controls.hierarchy_model_id.setValue(id ?? null, { emitEvent: false });
  }

  /** What the select of the levels takes over from this control. */
  protected getFormControlInputs(): Record<string, unknown> {
    const { label, labelOnTop, helpText, toolTip, placeholder } = this;
    return { label, labelOnTop, helpText, toolTip, placeholder };
  }

  protected override focusHandler(): void {
    this.levels()?.focus();
  }
}
