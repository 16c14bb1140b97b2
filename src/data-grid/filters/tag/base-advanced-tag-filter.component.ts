/*
 * Shows a toggle for having tags at all and, while it is on, two multiple selects for the included
 * and the excluded tags. The state lives in the filter component: the selects read its subjects
 * through the async pipe and report changes to updateIncludedTags() and updateExcludedTags(),
 * which also write the query. The toggle has no such method, so its handler sets the field and
 * then calls updateFilterValue(). Turning it off takes the selects away, but not the tags chosen
 * in them.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import type { AbstractBaseAdvancedTagFilterComponent } from './abstract-base-advanced-tag-filter.component';

/** The controls of a tag filter. */
@Component({
  selector: 'qor-base-advanced-tag-filter',
  imports: [AsyncPipe, FormsModule, SelectControlShellComponent, ToggleSwitchControlShellComponent, TranslocoPipe],
  template: `
    @let filter = filterComponent();
    <qor-toggle-switch-control
      [label]="'shared.filters/tags.labels.with_tag.val' | transloco"
      [negativeValueLabel]="'shared.filters/tags.labels.without_tag.val' | transloco"
      [ngModel]="filter.hasAssignedTag"
      (ngModelChange)="filter.hasAssignedTag = $event; filter.updateFilterValue()"
    />
    @if (filter.hasAssignedTag) {
      <qor-select-control
        mode="multiple"
        [label]="'shared.filters/tags.labels.included.val' | transloco"
        [labelOnTop]="true"
        [ngModel]="filter.includedTags$ | async"
        [options]="filter.includedTagsOptions$ | async"
        [placeholder]="'shared.filters/tags.labels.included.desc' | transloco"
        (ngModelChange)="filter.updateIncludedTags($event)"
      />
      <qor-select-control
        mode="multiple"
        [label]="'shared.filters/tags.labels.excluded.val' | transloco"
        [labelOnTop]="true"
        [ngModel]="filter.excludedTags$ | async"
        [options]="filter.excludedTagsOptions$ | async"
        [placeholder]="'shared.filters/tags.labels.excluded.desc' | transloco"
        (ngModelChange)="filter.updateExcludedTags($event)"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
    }
  `,
})
export class BaseAdvancedTagFilterComponent {
  /**
   * Required, as the template reads it from the first rendering on.
   */
  readonly filterComponent = input.required<AbstractBaseAdvancedTagFilterComponent>();
}
