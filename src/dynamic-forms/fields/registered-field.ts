import type { AbstractControl } from '@angular/forms';
import type { Subscription } from 'rxjs';
import type { DynamicControlDescription } from '../field-types/dynamic-control-description';
import type { DynamicFormItemOf } from '../records/dynamic-form-item';
import type { DynamicFormItemKind } from '../records/dynamic-form-item-kind';

/** What the form learns from a field on the screen. */
export interface FieldRegistration {
  /** The item on the screen; the gateway may replace what it holds. */
  fieldItem: DynamicFormItemOf<DynamicFormItemKind.field>;
  dynamicControl: DynamicControlDescription;
  /** Of the part of the form around the field; none at the top. */
  parentPath?: string;
  createLabel: (fieldLabel: string | null | undefined) => string | undefined;
}

/** A field of the form, also while it isn't on the screen. */
export interface RegisteredField extends FieldRegistration {
  control: AbstractControl<unknown>;
  reactivity?: FieldWatcher;
  serverValidation?: FieldWatcher;
}

export interface FieldWatcher {
  /** A watcher stays as long as the fields do with which it is concerned. */
  relatedPaths: readonly string[];
  subscription: Subscription;
}
