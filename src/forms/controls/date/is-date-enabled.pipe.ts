import { Pipe, type PipeTransform } from '@angular/core';
import { castToDate } from '@core/lib/cast-to-date';

export type DateTest = (date: Date) => boolean;

/** Turns the test for dates that may not be chosen into the picker's test for those that may. */
@Pipe({ name: 'isDateEnabled' })
export class IsDateEnabledPipe implements PipeTransform {
  transform(disabledDate: DateTest | null | undefined): ((isoDate: string) => boolean) | undefined {
    if (!disabledDate) return undefined;
    return (isoDate) => typeof isoDate !== 'string' || !isoDate || !disabledDate(castToDate(isoDate));
  }
}
