import { Component, type ElementRef, afterNextRender, input, output, signal, viewChild } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ButtonComponent } from '@kit/button/button.component';
import { IconComponent } from '@kit/icon/icon.component';
import type { AdvancedFilterComponent, ResolvedAdvancedFilter } from './advanced-filter-definition';

/** The filters that may be added: one at a tap, or several that were marked before. */
@Component({
  selector: 'qor-data-grid-advanced-filters-selector',
  imports: [ButtonComponent, IconComponent, TranslocoPipe],
  template: `
    <div class="head">
      <qor-button color="systemContrast" fill="transparent" (click)="filtersChosen.emit([...filtersToActivate()])">
        @if (filtersToActivate().size; as count) {
          <strong>{{ 'shared/actions.add.val' | transloco }} ({{ count }})</strong>
        } @else {
          {{ 'shared/actions.back.val' | transloco }}
        }
      </qor-button>
      <qor-button
        color="systemContrast"
        fill="transparent"
        [attr.aria-expanded]="isDescriptionVisible()"
        (click)="isDescriptionVisible.set(!isDescriptionVisible())"
        >{{ 'shared.data_grid/labels.advanced_filters_help.val' | transloco }}</qor-button
      >
    </div>
    <ul #list>
      @for (filter of availableFilters(); track filter.component.component) {
        @let filterClass = filter.component.component;
        @let isMarked = filtersToActivate().has(filterClass);
        <li>
          <button type="button" class="name" (click)="chooseAtOnce(filterClass)">
            {{ filter.name }}
            @if (isDescriptionVisible() && filter.description) {
              <small>{{ filter.description }}</small>
            }
          </button>
          <button
            type="button"
            class="mark"
            [attr.aria-label]="('shared.data_grid/actions.select_row.val' | transloco) + ': ' + filter.name"
            [attr.aria-pressed]="isMarked"
            (click)="toggleMark(filterClass)"
          >
            <qor-icon width="22px" [icon]="isMarked ? 'check-circle-1' : 'add-circle-bold-alternate'" />
          </button>
        </li>
      }
    </ul>
  `,
  styles: `
    .head {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: var(--qor-space-2);
      margin-block-end: var(--qor-space-3);
    }

    ul {
      margin: 0;
      padding: 0;
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
      list-style: none;
    }

    li {
      display: flex;

      & + li {
        border-top: 1px solid var(--theme-line);
      }
    }

    button {
      min-width: 56px;
      min-height: 52px;
      padding: var(--qor-space-2) var(--qor-space-4);
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;
    }

    .name {
      flex: 1;
    }

    .mark {
      color: var(--theme-color-medium-text);

      &[aria-pressed='true'] {
        color: var(--theme-color-success-text);
      }
    }

    small {
      display: block;
      margin-block-start: var(--qor-space-1);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }
  `,
})
export class DataGridAdvancedFiltersSelectorComponent {
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');

  readonly availableFilters = input.required<readonly ResolvedAdvancedFilter[]>();

  /** None when the user only goes back. */
  readonly filtersChosen = output<AdvancedFilterComponent[]>();

  protected readonly filtersToActivate = signal<ReadonlySet<AdvancedFilterComponent>>(new Set());
  protected readonly isDescriptionVisible = signal(false);

  constructor() {
    // The button that has led here is hidden.
    afterNextRender(() => this.list().nativeElement.querySelector('button')?.focus());
  }

  /** Together with those that are marked. */
  protected chooseAtOnce(filter: AdvancedFilterComponent): void {
    this.filtersChosen.emit([...new Set([...this.filtersToActivate(), filter])]);
  }

  protected toggleMark(filter: AdvancedFilterComponent): void {
    this.filtersToActivate.update((marked) => {
      const others = new Set(marked);
      if (!others.delete(filter)) others.add(filter);
      return others;
    });
  }
}
