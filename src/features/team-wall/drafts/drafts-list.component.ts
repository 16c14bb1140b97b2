import { NgTemplateOutlet } from '@angular/common';
import { Component, type TemplateRef, computed, inject, input } from '@angular/core';
import { type Observable, filter, map } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withPagination, withSort } from '@core/query/data-grid-modifiers';
import { referenceTypeFilterModifier } from '@core/query/reference-type-filter-modifier';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import type { CreatedItemsChange, DeletedItemsChange, UpdatedItemsChange } from '@data-grid/entity-list/list-changes';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { Draft } from '../records/draft';
import { DraftComponentRendererDirective } from './draft-component-renderer.directive';
import { DraftsActionsService } from './drafts-actions.service';
import { DraftsApiModule } from './drafts-api.module';
import { DraftsApiService } from './drafts-api.service';

/** What somebody has begun to write, the latest first. */
@Component({
  selector: 'qor-drafts-list',
  imports: [
    DraftComponentRendererDirective,
    DraftsApiModule,
    EntityListShellComponent,
    NgTemplateOutlet,
    TypedTemplateDirective,
  ],
  template: `
    @if (options(); as options) {
      <qor-entity-list
        [createdItemsLoader]="createdItemsLoader"
        [dataLoader]="dataLoader"
        [deletedItemsLoader]="deletedItemsLoader"
        [options]="options"
        [prependContentTpl]="title"
        [recordTpl]="record"
        [shouldHideDefaultEmptyContentTpl]="shouldHideDefaultEmptyContentTpl()"
        [shouldHideDefaultLoadingContentTpl]="shouldHideDefaultLoadingContentTpl()"
        [updatedItemsLoader]="updatedItemsLoader"
      />
    }
    <ng-template let-count #title>
      <ng-container [ngTemplateOutlet]="titleTpl() ?? null" [ngTemplateOutletContext]="{ $implicit: count }" />
    </ng-template>
    <ng-template let-draft [qorTypedTpl]="recordContext" #record>
      <ng-container
        [qorDraftComponentRenderer]="draft"
        [qorDraftComponentRendererAdditionalDraftComponentData]="additionalDraftComponentData()"
      />
    </ng-template>
  `,
  styles: ':host { display: block; }',
})
export class DraftsListComponent {
  private readonly draftsApi = inject(DraftsApiService);
  private readonly actions = inject(DraftsActionsService);

  /** Of the records that are being written. */
  readonly objectReferenceType = input<number>();
  readonly additionalQueryModifiers = input<readonly DataGridModifier[]>([]);
  /** Above the drafts, while there are any; gets their number. */
  readonly titleTpl = input<TemplateRef<unknown> | null>();
  readonly shouldHideDefaultLoadingContentTpl = input(false);
  readonly shouldHideDefaultEmptyContentTpl = input(false);
  /** For the element of each draft. */
  readonly additionalDraftComponentData = input<object | null>();

  protected readonly recordContext!: { $implicit: Draft };
  protected readonly options = computed(() => {
    const type = this.objectReferenceType();
    return type
      ? createDataGridOptions(
          withPagination(),
          withSort('updated_at', 'descend'),
          referenceTypeFilterModifier(type),
          ...this.additionalQueryModifiers(),
        )
      : null;
  });

  // The list loads anew for every function that it hasn't seen, so these stay the same.
  protected readonly dataLoader = (request: RequestOptions) => this.draftsApi.getAllWithMeta(request);

  protected readonly createdItemsLoader = (): Observable<CreatedItemsChange<Draft>> =>
    this.actions.draftCreated.pipe(filter(this.isListed), map(toItems));

  protected readonly updatedItemsLoader = (): Observable<UpdatedItemsChange<Draft>> =>
    this.actions.draftUpdated.pipe(
      filter(this.isListed),
      map((draft) => ({ ...toItems(draft), itemType: Draft })),
    );

  protected readonly deletedItemsLoader = (): Observable<DeletedItemsChange<Draft>> =>
    this.actions.draftDeleted.pipe(map(({ draft }) => toItems(draft)));

  private readonly isListed = ({ reference_type }: Draft): boolean => reference_type === this.objectReferenceType();
}

const toItems = <T>(item: T) => ({ items: [{ item }] });
