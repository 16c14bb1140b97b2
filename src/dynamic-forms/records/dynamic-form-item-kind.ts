/** What a part of a described form is. */
export enum DynamicFormItemKind {
  field = 'field',
  group = 'group',
  text = 'text',
  subForm = 'sub_form',
  subFormItem = 'sub_form_item',
  /** Of a newer gateway. */
  unknown = '__unknown__',
}
