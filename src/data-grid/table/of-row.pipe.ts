import { Pipe, type PipeTransform } from '@angular/core';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';

/** By which people know a row, whether it is a record or what the gateway says of one in each column. */
const NAMES = ['full_name', 'name', 'label'] as const;

/** Says whose a button is that stands in every row: "Actions: Novak Emily". */
@Pipe({ name: 'ofRow' })
export class OfRowPipe implements PipeTransform {
  transform(text: string, row: unknown): string {
    const { properties } = row as Partial<DynamicDataViewDataItem>;
    const record = row as Readonly<Record<string, unknown>>;
    const names = NAMES.map((key) => (properties ? properties[key]?.display_value : record[key]));
    const name = names.find((one) => typeof one === 'string' && one);
    return name ? `${text}: ${name as string}` : text;
  }
}
