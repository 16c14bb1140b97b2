import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { EntityClass } from '@core/lib/nested-factory';
import type { DynamicFormBaseItem } from './dynamic-form-base-item';
import { DynamicFormFieldItem } from './dynamic-form-field-item';
import { DynamicFormGroupItem } from './dynamic-form-group-item';
import { DynamicFormItemKind } from './dynamic-form-item-kind';
import { DynamicFormSubForm } from './dynamic-form-sub-form';
import { DynamicFormSubFormItem } from './dynamic-form-sub-form-item';
import { DynamicFormTextItem } from './dynamic-form-text-item';
import { DynamicFormUnknownItem } from './dynamic-form-unknown-item';

interface ItemClasses {
  [DynamicFormItemKind.field]: DynamicFormFieldItem;
  [DynamicFormItemKind.group]: DynamicFormGroupItem;
  [DynamicFormItemKind.text]: DynamicFormTextItem;
  [DynamicFormItemKind.subForm]: DynamicFormSubForm;
  [DynamicFormItemKind.subFormItem]: DynamicFormSubFormItem;
  [DynamicFormItemKind.unknown]: DynamicFormUnknownItem;
}

/** By function: these classes hold items in their turn. */
const ITEM_CLASSES = new Map<string, () => EntityClass<DynamicFormBaseItem>>([
  [DynamicFormItemKind.field, () => DynamicFormFieldItem],
  [DynamicFormItemKind.group, () => DynamicFormGroupItem],
  [DynamicFormItemKind.text, () => DynamicFormTextItem],
  [DynamicFormItemKind.subForm, () => DynamicFormSubForm],
  [DynamicFormItemKind.subFormItem, () => DynamicFormSubFormItem],
]);

/** An item whose kind says what it holds. */
export type DynamicFormItemOf<K extends DynamicFormItemKind> = DynamicFormItem & { kind: K; item: ItemClasses[K] };
export type TypedDynamicFormItem = { [K in DynamicFormItemKind]: DynamicFormItemOf<K> }[DynamicFormItemKind];

/**
 * A part of a described form. The gateway writes it as one flat object; here its kind stands beside the rest, so that an
 * item keeps its place on the screen while the gateway replaces what it holds.
 */
export class DynamicFormItem extends BaseEntity {
  @Field('String') kind!: DynamicFormItemKind;
  item!: DynamicFormBaseItem;

  override fillWithData(data: unknown): void {
    super.fillWithData(data);
    const itemClass = ITEM_CLASSES.get(this.kind)?.();
    // Out of another item come new records: two items made of one template share nothing.
    this.item = new (itemClass ?? DynamicFormUnknownItem)(data instanceof DynamicFormItem ? data.item : data);
    if (!itemClass) this.kind = DynamicFormItemKind.unknown;
  }
}
