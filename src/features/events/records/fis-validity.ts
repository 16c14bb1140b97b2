import { addMonths } from 'date-fns/addMonths';
import { differenceInDays } from 'date-fns/differenceInDays';
import { startOfDay } from 'date-fns/startOfDay';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

const EXPIRED = -1;

/** What the federation's information system serves until a certain day. */
export abstract class FisValidity extends BaseEntity {
  @Field('DateTime') valid_till?: Date | null;

  /** Whole days from today's beginning; -1 when it is over. */
  get expirationDaysCount(): number {
    const today = startOfDay(new Date());
    const till = this.valid_till;
    return till && till >= today ? differenceInDays(till, today) : EXPIRED;
  }

  get isExpired(): boolean {
    return this.expirationDaysCount === EXPIRED;
  }

  get isExpiringSoon(): boolean {
    return !!this.valid_till && this.valid_till < addMonths(startOfDay(new Date()), 1);
  }
}
