import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class DynamicFormFieldValue extends BaseEntity {
  /** As it is stored. */
  @Field('Object') raw?: unknown;
  /** For the control, in place of the stored value. */
  @Field('Object') input?: unknown;
  /** For reading. */
  @Field('Object') display?: unknown;
  /** Proposed for a new record. */
  @Field('Object') default?: unknown;
  /** Names the renderer that shows the value. */
  @Field('String') type?: string | null;

  /** What the control begins with. False, 0 and an empty text are values, too. */
  formControlValue(useDefaultFallback: boolean): unknown {
    return this.input ?? this.raw ?? (useDefaultFallback ? this.default : null) ?? null;
  }
}
