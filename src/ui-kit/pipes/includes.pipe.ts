import { Pipe, type PipeTransform } from '@angular/core';

interface Comparable<T> {
  equals(other: T): boolean;
}

/** Whether a list holds a value; a record that can compare itself is found by that. */
@Pipe({ name: 'includes' })
export class IncludesPipe implements PipeTransform {
  transform<T>(list: readonly T[] | null | undefined, value: T): boolean {
    if (!Array.isArray(list)) return false;
    return isComparable(value) ? list.some((element: T) => value.equals(element)) : list.includes(value);
  }
}

function isComparable<T>(value: T): value is T & Comparable<T> {
  return typeof (value as Partial<Comparable<T>> | null | undefined)?.equals === 'function';
}
