import { Pipe, type PipeTransform } from '@angular/core';
import type { AtomType } from '@core/values/atom-type';

/** How good it is to come that often; 1 means always. */
@Pipe({ name: 'qorAttendanceRateAtomType' })
export class AttendanceRateAtomTypePipe implements PipeTransform {
  transform(rate: number): AtomType {
    if (rate >= 0.8) return 'success';
    return rate >= 0.5 ? 'warning' : 'danger';
  }
}
