import { differenceInDays } from 'date-fns/differenceInDays';
import { startOfToday } from 'date-fns/startOfToday';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { PersonalDataCheckStatus } from './personal-data-check-status';

const SOON_DAYS = 14;

/** The periodic check in which members confirm or correct their personal data. */
export class PersonalDataCheck extends BaseEntity {
  /** The member must pass the check now. */
  @Field('Boolean') is_required?: boolean | null;
  @Field('DateTime') last_check_at?: Date | null;
  @Field('DateTime') valid_until?: Date | null;
  @Field('String') last_check_status?: PersonalDataCheckStatus | null;
  /** The club asked for the next check by hand. */
  @Field('Boolean') next_check_manual?: boolean | null;

  /** Nothing without an end. */
  get validUntilDaysCount(): number | undefined {
    return this.valid_until ? Math.max(0, differenceInDays(this.valid_until, startOfToday())) : undefined;
  }

  get isExpiringSoon(): boolean {
    return (this.validUntilDaysCount ?? Number.POSITIVE_INFINITY) <= SOON_DAYS;
  }

  get isLastCheckPending(): boolean {
    return this.last_check_status === PersonalDataCheckStatus.pending;
  }
}
