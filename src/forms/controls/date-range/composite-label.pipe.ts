/*
 * Puts a prefix before a lowercased label; a null or empty prefix leaves the label as it is.
 */
import { Pipe, type PipeTransform } from '@angular/core';

/** "Validity" before "From" gives "Validity from". */
@Pipe({ name: 'dateRangeControlCompositeLabel' })
export class DateRangeControlCompositeLabelPipe implements PipeTransform {
  transform(label: string, prefix: string | null | undefined): string {
    return prefix ? `${prefix} ${label.toLowerCase()}` : label;
  }
}
