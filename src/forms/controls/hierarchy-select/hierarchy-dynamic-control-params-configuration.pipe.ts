import { type Injector, Pipe, type PipeTransform } from '@angular/core';
import type { NgControl } from '@angular/forms';
import { withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { HIERARCHY_FIELDS } from './hierarchy-fields';

export interface HierarchyLevel {
  /** The record chosen above; none for the first level. */
  parentId?: number | null;
  childPlaceholder?: string | null;
  ngControlForValidationStatus?: NgControl | null;
  injector: Injector;
}

/** The select of one level: the top records under the control's label, or the children of the record chosen above. */
@Pipe({ name: 'hierarchyDynamicControlParamsConfiguration' })
export class HierarchyDynamicControlParamsConfigurationPipe implements PipeTransform {
  transform(select: ControlComponentConfiguration, level: HierarchyLevel): ControlComponentConfiguration {
    const { parentId, childPlaceholder, ngControlForValidationStatus } = level;
    const { component, module, injector = level.injector, componentStaticInputs = {} } = select;
    const isChild = !!parentId;
    return {
      component,
      module,
      injector,
      componentStaticInputs: {
        ...componentStaticInputs,
        mode: 'default',
        label: isChild ? '' : componentStaticInputs['label'],
        allowClear: true,
        placeholder: isChild ? childPlaceholder : componentStaticInputs['placeholder'],
        ngControlForValidationStatus,
        additionalQueryModifiers: [withFilter(HIERARCHY_FIELDS.parent_id, FilterOperator.EQUAL, parentId ?? null)],
        hideWhenNoOptionsAvailable: isChild,
      },
    };
  }
}
