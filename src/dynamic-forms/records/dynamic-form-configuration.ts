import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Language } from '@core/i18n/records/language';
import { Issue } from '@kit/records/issue';
import { DynamicFormButton } from './dynamic-form-button';
import { DynamicFormItem, type TypedDynamicFormItem } from './dynamic-form-item';

export class DynamicFormTitle extends BaseEntity {
  @Field('Object') text?: string | null;
}

export class DynamicFormDefinition extends BaseEntity {
  @Field([DynamicFormItem]) items?: TypedDynamicFormItem[];
  @Field('Array') methods?: unknown[];
  /** The groups at the top are steps. */
  @Field('Boolean') top_level_tabs?: boolean | null;
  @Field(DynamicFormTitle) title?: DynamicFormTitle | null;
  /** A form without it can't be sent. */
  @Field(DynamicFormButton) submit?: DynamicFormButton | null;
  @Field('String') captcha_type?: string | null;
  /** Shown first where a value is kept in several languages. */
  @Field(Language) default_language?: Language | null;
  /** Why there is no form to fill in. */
  @Field(Issue) error?: Issue | null;
}

/** A form as the gateway describes it. */
export class DynamicFormConfiguration extends BaseEntity {
  @Field(DynamicFormDefinition) form?: DynamicFormDefinition | null;
}
