import type { ErrorHandler } from '@angular/core';
import { DebugError } from '@core/errors/debug-error';
import {
  type DynamicControlDescription,
  createDynamicControlDescription,
} from '../field-types/dynamic-control-description';
import { DynamicFormFieldType } from '../field-types/dynamic-form-field-type';
import type { FieldContext, FieldControl } from '../field-types/field-control';
import { fieldTypeMappers } from '../field-types/field-type-mappers';
import { immutableDynamicControlMapper } from '../field-types/immutable-field';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';
import type { FormReplications } from './form-replications';
import { multiplyControl } from './multiply-control';
import { replicateControl } from './replicate-control';

const SHOWN_AS_CONTENT = 1;

/** A field that no control fits is shown as content, so that one field never costs the user the form. */
export function createDynamicControl(
  context: FieldContext,
  replications: FormReplications,
  errorHandler: ErrorHandler,
): DynamicControlDescription {
  const { field } = context;
  if (field.isDisabled && field.disabled_display_type === SHOWN_AS_CONTENT) return createContent(context);
  try {
    return createDynamicControlDescription(context, createControl(context, replications));
  } catch (error) {
    const message = 'Mapping of dynamic control failed. Using immutable control as a fallback.';
    errorHandler.handleError(new DebugError(message, { original_error: error }));
    return createContent(context);
  }
}

function createControl(context: FieldContext, replications: FormReplications): FieldControl {
  const { field } = context;
  const mapper = fieldTypeMappers[field.type];
  if (!mapper) throw new Error(`The field "${field.name}" has the unknown type ${field.type}.`);
  const single = mapper(context);
  const control = isListOfControls(field) ? multiplyControl(field, single) : single;
  return field.isMultilingual ? replicateControl(field, control, replications) : control;
}

/** A plain select chooses several values by itself. */
function isListOfControls({ is_multivalued, type, options }: DynamicFormFieldItem): boolean {
  return !!is_multivalued && (type !== DynamicFormFieldType.select || !!options?.select_hierarchical);
}

/** Nothing to disable, and nothing to create anew. */
function createContent(context: FieldContext): DynamicControlDescription {
  const control = immutableDynamicControlMapper(context);
  const { state, ...description } = createDynamicControlDescription(context, control);
  const { componentConfiguration } = control;
  return { ...description, componentConfiguration, state: { ...state, disabled: false } };
}
