import { DynamicFormBaseItem } from './dynamic-form-base-item';
import { DynamicFormItemKind } from './dynamic-form-item-kind';

/** A part that only a newer app can show. */
export class DynamicFormUnknownItem extends DynamicFormBaseItem {
  originalItemData?: unknown;

  override fillWithData(data: unknown): void {
    this.kind = DynamicFormItemKind.unknown;
    this.originalItemData = data instanceof DynamicFormUnknownItem ? data.originalItemData : data;
  }
}
