import { Pipe, type PipeTransform } from '@angular/core';

/** Whether a position, counted from 1, lies in the middle of a page. */
@Pipe({ name: 'isPageCenter' })
export class IsPageCenterPipe implements PipeTransform {
  transform(pageSize: number, position: number): boolean {
    return position % Math.ceil(pageSize / 2) === 0;
  }
}
