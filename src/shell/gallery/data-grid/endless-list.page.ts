import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { Subject } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withPagination, withSort } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import type { CreatedItemsChange, DeletedItemsChange, UpdatedItemsChange } from '@data-grid/entity-list/list-changes';
import { BadgeComponent } from '@kit/badge/badge.component';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective, DetailItemThumbnailDirective } from '@kit/detail-item/detail-item-templates';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { PillButtonComponent } from '@kit/pill-button/pill-button.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { Supporter } from './supporter';
import { SupportersApiService } from './supporters-api.service';

/** Two thousand people, or with `?until=60` only the first sixty. `?size=500` loads larger pages. */
@Component({
  selector: 'qor-gallery-endless-list',
  imports: [
    BadgeComponent,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemThumbnailDirective,
    EntityListShellComponent,
    ItemTextComponent,
    PillButtonComponent,
    RefreshableDirective,
    RefresherComponent,
    ThumbnailComponent,
    TypedTemplateDirective,
  ],
  providers: [SupportersApiService],
  template: `
    <div class="list" qorRefreshable>
      <qor-refresher />
      <div class="actions">
        <qor-pill-button qorAtom="secondary" (click)="create()">Somebody joins</qor-pill-button>
        <qor-pill-button qorAtom="secondary" (click)="update()">No. 5 changes</qor-pill-button>
        <qor-pill-button qorAtom="secondary" (click)="remove()">No. 6 leaves</qor-pill-button>
      </div>
      <qor-entity-list
        [createdItemsLoader]="createdItems"
        [dataLoader]="loadSupporters"
        [deletedItemsLoader]="deletedItems"
        [options]="options"
        [recordTpl]="record"
        [updatedItemsLoader]="updatedItems"
      />
    </div>

    <ng-template let-supporter [qorTypedTpl]="recordContext" #record>
      <qor-detail-item [isClickable]="true">
        <qor-thumbnail
          *qorDetailItemThumbnail
          qorAtom="secondary"
          size="medium"
          [fallbackText]="initials(supporter.full_name)"
        />
        <ng-container *qorDetailItemContent>
          <div class="row">
            <div>
              <qor-item-text>{{ supporter.full_name }}</qor-item-text>
              <qor-item-text size="subtitle">No. {{ supporter.id }}, {{ supporter.town }}</qor-item-text>
            </div>
            <qor-badge qorAtom="secondary">{{ supporter.matches }}</qor-badge>
          </div>
        </ng-container>
      </qor-detail-item>
    </ng-template>
  `,
  styles: `
    .list {
      padding: var(--qor-space-3) var(--qor-space-4);
    }

    .actions {
      display: flex;
      gap: var(--qor-space-2);
      margin: 0 calc(var(--qor-space-4) * -1);
      padding: 0 var(--qor-space-4) var(--qor-space-2);
      overflow-x: auto;
      white-space: nowrap;
    }

    .row {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--qor-space-3);
    }
  `,
})
export class EndlessListPage {
  private readonly api = inject(SupportersApiService);
  private readonly asked = inject(ActivatedRoute).snapshot.queryParamMap;
  private readonly created$ = new Subject<CreatedItemsChange<Supporter>>();
  private readonly updated$ = new Subject<UpdatedItemsChange<Supporter>>();
  private readonly deleted$ = new Subject<DeletedItemsChange<Supporter>>();

  protected readonly recordContext!: { $implicit: Supporter };
  protected readonly options = createDataGridOptions(
    withSort('id', 'ascend'),
    withPagination(Number(this.asked.get('size') ?? 25)),
    withFilter('id', FilterOperator.LESS_THAN_EQUAL, this.asked.get('until') ?? undefined),
  );
  protected readonly loadSupporters = (request: RequestOptions) => this.api.getAllWithMeta(request);
  protected readonly createdItems = () => this.created$;
  protected readonly updatedItems = () => this.updated$;
  protected readonly deletedItems = () => this.deleted$;

  protected initials(name: string): string {
    return name.replace(/(\S)\S*\s*/g, '$1');
  }

  protected create(): void {
    const newcomer = new Supporter({ id: 9999, full_name: 'Nora Newcomer', town: 'Riverside', matches: 0 });
    this.created$.next({ items: [{ item: newcomer }], ignoreAlreadyExistingItems: true });
  }

  protected update(): void {
    this.updated$.next({ items: [{ item: { id: 5, full_name: 'Changed Name' } }], itemType: Supporter });
  }

  protected remove(): void {
    this.deleted$.next({ items: [{ item: { id: 6 } }] });
  }
}
