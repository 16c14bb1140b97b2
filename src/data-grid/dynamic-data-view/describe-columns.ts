import type { SelectableCell } from '@data-grid/add-ons/visible-cells/selectable-cell';
import type { DynamicDataGridSchemaItem } from '@data-grid/dynamic-grid/dynamic-data-grid-schema-item';
import type { DynamicDataViewSchema } from '@data-grid/schemas/records/dynamic-data-view-schema';

/** Columns of this group need no word about it. */
const STANDARD_GROUP = 'standard';

/** The columns that a query shows, in its order; the schema may no longer know all of them. */
export function toSchemaItems(
  schema: DynamicDataViewSchema,
  visibleCells: readonly string[] = [],
): DynamicDataGridSchemaItem[] {
  const properties = new Map(schema.allProperties.map((property) => [property.key, property]));
  return visibleCells.flatMap((name) => {
    const property = properties.get(name);
    if (!property) return [];
    const { key, label, hide_label: hideLabel, sortable, type, error: issue } = property;
    return [{ key, label, hideLabel, sortable, type, issue }];
  });
}

/** All columns to choose from. */
export function toSelectableCells(schema: DynamicDataViewSchema): SelectableCell[] {
  return schema.allPropertiesWithGroupLabels.map(({ key, label, group, error }) => ({
    id: key,
    name: label,
    tags: group && group.id !== STANDARD_GROUP ? [{ name: group.label }] : [],
    issue: error,
  }));
}
