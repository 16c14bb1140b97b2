import { Component, computed, inject, input } from '@angular/core';
import { isAtomType } from '@core/values/atom-type';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { AtomDirective } from '@kit/atom/atom.directive';
import { DynamicContentValueComponent } from '@kit/dynamic-content-value/dynamic-content-value.component';
import { DynamicContentValueComponentDirective } from '@kit/dynamic-content/dynamic-content-value-component.directive';
import { IssueIconComponent } from '@kit/issue-icon/issue-icon.component';
import { Issue } from '@kit/records/issue';
import { STATIC_CONTENT_VALUE_COMPONENT_CELLS } from './dynamic-data-grid-cells';
import type { DynamicDataGridSchemaItem } from './dynamic-data-grid-schema-item';

/** A row's value in one column, and what is wrong with either. */
@Component({
  selector: 'qor-dynamic-data-grid-cell-content',
  imports: [AtomDirective, DynamicContentValueComponent, DynamicContentValueComponentDirective, IssueIconComponent],
  template: `
    @if (staticComponent(); as own) {
      <ng-container
        [qorDynamicContentValueComponent]="own.component.component"
        [qorDynamicContentValueComponentInjector]="own.component.parentInjector"
        [qorDynamicContentValueComponentModule]="own.component.module"
        [qorDynamicContentValueComponentParams]="own.componentParamsFactory(dataItem())"
      />
    } @else if (item(); as item) {
      <!-- An atom keeps its colour; another one takes a new element. -->
      @for (color of [atomType()]; track color) {
        <span [class.colored]="color" [qorAtom]="color"><qor-dynamic-content-value [item]="item" /></span>
      }
    }
    <qor-issue-icon [issue]="cell().issue ?? null" />
    <qor-issue-icon [issue]="valueIssue()" />
  `,
  styles: `
    :host {
      display: contents;
    }

    .colored {
      color: var(--atom-color-text);
    }

    qor-issue-icon:not(:empty) {
      margin-inline-start: var(--qor-space-1);
      vertical-align: middle;
    }
  `,
})
export class DynamicDataGridCellContentComponent {
  readonly cell = input.required<DynamicDataGridSchemaItem>();
  readonly dataItem = input.required<DynamicDataViewDataItem>();

  private readonly staticComponents = inject(STATIC_CONTENT_VALUE_COMPONENT_CELLS, { optional: true }) ?? {};
  private readonly value = computed(() => this.dataItem().properties[this.cell().key]);

  protected readonly staticComponent = computed(() => this.staticComponents[this.cell().key]);
  protected readonly atomType = computed(() => {
    const name = this.value()?.color_type;
    return isAtomType(name) ? name : null;
  });
  protected readonly valueIssue = computed(() => {
    const error = this.value()?.error;
    return error ? new Issue(error) : null;
  });
  /** In a cell with a problem, an empty value says nothing. */
  protected readonly item = computed(() => {
    const value = this.value();
    if (!value || (!value.value && (this.cell().issue || value.error))) return null;
    return { dataTypeName: this.cell().type, value: value.value, displayValue: value.display_value };
  });
}
