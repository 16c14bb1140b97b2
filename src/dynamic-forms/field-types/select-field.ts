import { type ValidatorFn, Validators } from '@angular/forms';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { EnumeratorControlShellComponent } from '../controls/enumerator/enumerator-control-shell.component';
import { ReferenceControlComponent } from '../controls/reference/reference-control.component';
import { ReferenceIdControlComponent } from '../controls/reference/reference-id-control.component';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';
import { createCommonControlInputs } from './create-common-control-inputs';
import type { FieldControl, FieldControlMapper } from './field-control';
import { createRequiredValidators, limitedBy } from './field-validators';

/** Where the options of a select come from. */
enum SelectOptionsType {
  fixed = 1,
  records = 2,
  enumerator = 3,
}

const KINDS: readonly number[] = [1, 2];

export const selectDynamicControlMapper: FieldControlMapper = (context) => {
  const { select_kind = 1, select_options_type } = context.field.options ?? {};
  const mapper = KINDS.includes(select_kind ?? 1) ? selectDynamicControlMappers[select_options_type ?? 0] : undefined;
  if (!mapper) throw new Error(`There is no select of the kind ${select_kind} with options ${select_options_type}.`);
  return mapper(context);
};

const optionsSelectDynamicControlMapper: FieldControlMapper = ({ field }) => {
  const { select_options, select_disabled_option_ids: disabledIds } = field.options ?? {};
  if (!select_options) throw new Error(`The select "${field.name}" has no options.`);
  const options = select_options.map(({ id, value }) => ({
    label: value,
    value: id,
    isDisabled: Array.isArray(disabledIds) && disabledIds.includes(id),
  }));
  return createSelect(field, SelectControlShellComponent, { allowSearch: true, options });
};

const referenceSelectDynamicControlMapper: FieldControlMapper = ({ field }) => {
  const { options = {} } = field;
  const referenceTypeId = options?.select_reference_type;
  const source = {
    referenceTypeId,
    selectReferenceLabel: options?.select_reference_label,
    selectReferenceKey: options?.select_reference_key,
    selectReferenceSort: options?.select_reference_sort,
    selectReferenceFilters: options?.select_reference_filters,
    disabledOptionIds: options?.select_disabled_option_ids ?? undefined,
  };
  if (!options?.select_hierarchical) return createSelect(field, ReferenceControlComponent, source);
  return {
    componentConfiguration: {
      component: ReferenceIdControlComponent,
      componentStaticInputs: {
        ...createCommonControlInputs(field),
        referenceTypeId,
        childPlaceholder: options.select_hierarchy_child_placeholder,
        fulltextSelectComponentStaticInputs: { ...selectModeOf(field), ...source },
      },
    },
    validators: createSelectValidators(field),
  };
};

const enumeratorSelectDynamicControlMapper: FieldControlMapper = ({ field }) =>
  createSelect(field, EnumeratorControlShellComponent, {
    enumerator: field.options?.select_enum,
    disabledOptionIds: field.options?.select_disabled_option_ids ?? undefined,
  });

const selectDynamicControlMappers: Readonly<Record<number, FieldControlMapper | undefined>> = {
  [SelectOptionsType.fixed]: optionsSelectDynamicControlMapper,
  [SelectOptionsType.records]: referenceSelectDynamicControlMapper,
  [SelectOptionsType.enumerator]: enumeratorSelectDynamicControlMapper,
};

function createSelect(
  field: DynamicFormFieldItem,
  component: FieldControl['componentConfiguration']['component'],
  inputs: Readonly<Record<string, unknown>>,
): FieldControl {
  return {
    componentConfiguration: {
      component,
      componentStaticInputs: { ...createCommonControlInputs(field), ...selectModeOf(field), ...inputs },
    },
    validators: createSelectValidators(field),
  };
}

const selectModeOf = ({ is_required, is_multivalued }: DynamicFormFieldItem) => ({
  allowClear: !is_required,
  mode: is_multivalued ? 'multiple' : 'default',
});

/** Both limits count the chosen values of one select; a single value is no list, however long its text. */
const createSelectValidators = (field: DynamicFormFieldItem): ValidatorFn[] => [
  ...createRequiredValidators(field),
  ...(field.is_multivalued && !field.options?.select_hierarchical
    ? [
        ...limitedBy(field.options?.min_values, Validators.minLength),
        ...limitedBy(field.options?.max_values, Validators.maxLength),
      ]
    : []),
];
