import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { AtomType } from '@core/values/atom-type';

const SEVERITY_COLORS: readonly AtomType[] = ['medium', 'success', 'warning', 'danger'];

/** The club's member quota as the gateway works it out. */
export class MembersLimitState extends BaseEntity {
  @Field('Number') max?: number | null;
  @Field('Number') current?: number | null;
  @Field('Number') severity?: number | null;

  get severityColor(): AtomType {
    return SEVERITY_COLORS[this.severity ?? -1] ?? 'text';
  }
}
