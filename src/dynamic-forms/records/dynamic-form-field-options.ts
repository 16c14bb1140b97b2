import type { FilterItemJson } from '@core/query/data-grid-filter-item';

/** The settings of a field. Each type of field knows a few of them. */
export interface DynamicFormFieldOptions {
  regex?: string | null;
  min_length?: number | null;
  max_length?: number | null;

  show_length_counter?: boolean | null;
  auto_replace_emoticons?: boolean | null;
  min_rows_count?: number | null;
  max_rows_count?: number | null;

  min_int?: number | null;
  max_int?: number | null;
  min_decimal?: number | null;
  max_decimal?: number | null;
  step?: number | null;
  /** Decimal places. */
  scale?: number | null;

  toggle_switch?: boolean | null;
  /** Only "yes" will do. */
  return_true?: boolean | null;
  appended_to_previous?: boolean | null;
  true_value_label?: string | null;
  false_value_label?: string | null;
  null_value_label?: string | null;

  select_kind?: number | null;
  select_options_type?: number | null;
  select_options?: readonly { id: unknown; value: string }[] | null;
  select_disabled_option_ids?: readonly unknown[] | null;
  select_hierarchical?: boolean | null;
  select_hierarchy_child_placeholder?: string | null;
  select_reference_type?: number | null;
  select_reference_key?: string | null;
  select_reference_label?: string | null;
  select_reference_sort?: readonly string[] | null;
  select_reference_filters?: readonly FilterItemJson[] | null;
  select_enum?: string | null;
  /** How many values may be chosen. */
  min_values?: number | null;
  max_values?: number | null;

  has_time?: boolean | null;
  min_datetime?: string | null;
  max_datetime?: string | null;

  /** What a file belongs to, or which ends of a range are needed. */
  type?: number | null;
  register_address_default_country_id?: string | null;
  icon_color?: string | null;
  enforced_dial_code?: number | string | null;
  default_dial_code?: number | string | null;
  consent_id?: number | null;
  action_type?: string | null;
}
