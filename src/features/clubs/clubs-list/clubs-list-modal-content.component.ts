import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { Subject, debounceTime, distinctUntilChanged, filter, map, startWith } from 'rxjs';
import { type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination, withSearch, withSort } from '@core/query/data-grid-modifiers';
import type { Club } from '@core/records/club';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { SkeletonItemListComponent } from '@kit/skeleton-item-list/skeleton-item-list.component';
import { IonSearchbar } from '@kit/toolkit-fields/ion-searchbar.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { PublicClubsByAppApiService } from '../api/public-clubs-by-app-api.service';
import { ClubRowComponent } from '../club-row/club-row.component';

const PAGE_SIZE = 20;
/** Milliseconds without a key before the gateway is asked. */
const QUIET_TIME = 300;
/** One or two letters find half the directory. */
const SHORTEST_KEYWORD = 3;

/** All clubs that use the app, to pick one's own. */
@Component({
  selector: 'qor-clubs-list-modal-content',
  imports: [
    ClubRowComponent,
    EntityListShellComponent,
    IonSearchbar,
    ItemListComponent,
    NoResultsComponent,
    SkeletonItemListComponent,
    TranslocoPipe,
    TypedTemplateDirective,
  ],
  providers: [PublicClubsByAppApiService],
  template: `
    <ion-searchbar
      enterkeyhint="search"
      [placeholder]="'shared/labels.search.val' | transloco"
      (ionInput)="keyword$.next($event.detail.value ?? '')"
    />
    <qor-entity-list
      [dataLoader]="loadClubs"
      [emptyContentTpl]="noClubs"
      [loadingContentTpl]="placeholders"
      [options]="query()"
      [recordTpl]="row"
    />

    <ng-template let-club [qorTypedTpl]="rowContext" #row>
      <qor-item-list [isSingle]="true">
        <qor-club-row [club]="club" (click)="addNewClubByIdentifiersFormOpenerFn()(club.id, club.uuid)" />
      </qor-item-list>
    </ng-template>
    <ng-template #placeholders><qor-skeleton-item-list variant="paragraph" [skeletonCount]="5" /></ng-template>
    <ng-template #noClubs>
      <qor-no-results
        illustration="no-data"
        [title]="'modules.club_manager/new_club.hints.no_clubs_available.title' | transloco"
        [subTitle]="'modules.club_manager/new_club.hints.no_clubs_available.desc' | transloco"
      />
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      padding: 0 var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }

    /* Stays while the clubs go by. */
    ion-searchbar {
      --background: var(--theme-card);
      --border-radius: var(--qor-radius-m);
      --box-shadow: var(--theme-card-shadow);

      position: sticky;
      z-index: 2;
      top: 0;
      width: auto;
      margin: 0 calc(var(--qor-space-4) * -1);
      padding: var(--qor-space-3) var(--qor-space-4);
      background: var(--ion-color-base, var(--ion-background-color));
    }
  `,
})
export class ClubsListModalContentComponent {
  private readonly api = inject(PublicClubsByAppApiService);

  /** What a tapped club opens. */
  readonly addNewClubByIdentifiersFormOpenerFn = input.required<(clubId: number, clubUUID: string) => void>();

  /** What the list hands to a row. */
  protected readonly rowContext = {} as { $implicit: Club };
  protected readonly keyword$ = new Subject<string>();
  protected readonly query = toSignal(
    this.keyword$.pipe(
      debounceTime(QUIET_TIME),
      filter((keyword) => !keyword || keyword.length >= SHORTEST_KEYWORD),
      startWith(''),
      distinctUntilChanged(),
      map((keyword) =>
        createDataGridOptions(withPagination(PAGE_SIZE), withSort('name', 'ascend'), withSearch(keyword || undefined)),
      ),
    ),
  );

  /** The list itself says what has gone wrong. */
  protected readonly loadClubs = (request: RequestOptions) => {
    const { configuration } = coerceRequestOptions(request);
    return this.api.getAllWithMeta({ ...configuration, ignoreInterceptors: SKIP_FEEDBACK_INTERCEPTOR_HEADERS });
  };
}
