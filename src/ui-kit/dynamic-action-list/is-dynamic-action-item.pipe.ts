import { Pipe, type PipeTransform } from '@angular/core';
import type { DynamicActionItem, DynamicActionListItem } from './dynamic-action-list-item';

@Pipe({ name: 'isDynamicActionItem' })
export class IsDynamicActionItemPipe implements PipeTransform {
  transform(item: DynamicActionListItem): item is DynamicActionItem {
    return item.type === 'dialog' || item.type === 'file';
  }
}
