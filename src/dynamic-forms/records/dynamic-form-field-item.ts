import { Field } from '@core/entity/field';
import { DynamicFormFieldReactivity } from './dynamic-form-field-reactivity';
import type { DynamicFormFieldOptions } from './dynamic-form-field-options';
import { DynamicFormFieldValidation } from './dynamic-form-field-validation';
import { DynamicFormFieldValue } from './dynamic-form-field-value';
import { DynamicFormHintedItem } from './dynamic-form-hinted-item';
import { DynamicFormIssue } from './dynamic-form-issue';

enum DisabledType {
  enabled = 0,
  /** Disabled, and its value is never sent. */
  ignored = 2,
}

export class DynamicFormFieldItem extends DynamicFormHintedItem {
  @Field('String') name!: string;
  /** See `DynamicFormFieldType`. */
  @Field('Number') type!: number;
  /** 0 puts the label above the control. */
  @Field('Number') label_type?: number | null;
  @Field('Number') disabled_type?: number | null;
  /** 1 shows a disabled field as content. */
  @Field('Number') disabled_display_type?: number | null;
  @Field('Boolean') is_required?: boolean | null;
  /** Any number: the value is kept in several languages. */
  @Field('Number') multilingual_type?: number | null;
  @Field('Number') range_type?: number | null;
  @Field('Boolean') is_multivalued?: boolean | null;
  @Field(DynamicFormIssue) error?: DynamicFormIssue | null;
  @Field('Object') options?: DynamicFormFieldOptions | null;
  @Field('String') placeholder?: string | null;
  /** For staff. */
  @Field('String') internal_note?: string | null;
  @Field('String') prefix?: string | null;
  @Field('String') suffix?: string | null;
  @Field('Boolean') is_frontend_ready?: boolean | null;
  @Field('Object') destroy_on_change?: unknown;
  @Field(DynamicFormFieldValue) value?: DynamicFormFieldValue | null;
  @Field('String') size?: string | null;
  @Field('String') autocomplete?: string | null;
  @Field(DynamicFormFieldReactivity) reactivity?: DynamicFormFieldReactivity | null;
  @Field(DynamicFormFieldValidation) validation?: DynamicFormFieldValidation | null;

  get isMultilingual(): boolean {
    return typeof this.multilingual_type === 'number';
  }

  get isDisabled(): boolean {
    return this.disabled_type !== DisabledType.enabled;
  }

  get isValueIgnored(): boolean {
    return this.disabled_type === DisabledType.ignored;
  }

  /** The fields to compute anew after a change of this one. */
  get reactivityAffectedFieldNames(): string[] | undefined {
    return this.reactivity?.affected_fields?.map((name) => (name === '.' ? this.name : name));
  }

  /** The fields to judge after a change of this one. Computing them anew does that as well. */
  get serverValidatedFieldNames(): string[] | undefined {
    if (!this.validation || this.reactivity) return undefined;
    return [this.name, ...(this.validation.depends_on ?? [])];
  }
}
