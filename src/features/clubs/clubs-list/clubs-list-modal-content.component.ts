import { Component, inject, input, signal } from '@angular/core';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { TranslocoPipe } from '@jsverse/transloco';
import { Subject, debounceTime, distinctUntilChanged, filter, startWith, switchMap, tap } from 'rxjs';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination, withSearch, withSort } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { TimesPipe } from '@kit/times/times.pipe';
import { PublicClubsByAppApiService } from '../api/public-clubs-by-app-api.service';
import { ClubRowComponent } from '../club-row/club-row.component';
import { PagedClubs } from './paged-clubs';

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
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    IonSearchbar,
    ItemListComponent,
    NoResultsComponent,
    SkeletonComponent,
    TimesPipe,
    TranslocoPipe,
  ],
  providers: [PublicClubsByAppApiService],
  template: `
    <ion-searchbar
      autocapitalize="words"
      enterkeyhint="search"
      [placeholder]="'shared/labels.search.val' | transloco"
      [attr.aria-label]="'shared/labels.search.val' | transloco"
      (ionInput)="keyword$.next($event.detail.value ?? '')"
    />
    @let found = results();
    @if (found.clubs(); as clubs) {
      @if (clubs.length) {
        <qor-item-list>
          @for (club of clubs; track club.id) {
            <qor-club-row [club]="club" (click)="addNewClubByIdentifiersFormOpenerFn()(club.id, club.uuid)" />
          }
        </qor-item-list>
      } @else {
        <qor-no-results
          illustration="no-data"
          [title]="'modules.club_manager/new_club.hints.no_clubs_available.title' | transloco"
          [subTitle]="'modules.club_manager/new_club.hints.no_clubs_available.desc' | transloco"
        />
      }
      <ion-infinite-scroll [disabled]="!found.hasMore" (ionInfinite)="loadMore($event.target)">
        <ion-infinite-scroll-content loadingSpinner="bubbles" />
      </ion-infinite-scroll>
    } @else if (found.hasFailed()) {
      <qor-no-results
        [title]="'shared/labels.fail.val' | transloco"
        [actionLink]="{ text: 'shared/actions.try_again.val' | transloco, action: retry }"
      />
    } @else {
      @for (row of 5 | times; track $index) {
        <qor-skeleton variant="paragraph" />
      }
    }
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

  protected readonly keyword$ = new Subject<string>();
  protected readonly results = signal(this.search(''));

  constructor() {
    this.keyword$
      .pipe(
        debounceTime(QUIET_TIME),
        filter((keyword) => !keyword || keyword.length >= SHORTEST_KEYWORD),
        startWith(''),
        distinctUntilChanged(),
        tap((keyword) => this.results.set(this.search(keyword))),
        switchMap(() => this.results().loadNext()),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  protected readonly retry = (): void => void this.results().loadNext().subscribe();

  protected loadMore(scroll: { complete: () => void }): void {
    this.results()
      .loadNext()
      .subscribe(() => scroll.complete());
  }

  private search(keyword: string): PagedClubs {
    const options = createDataGridOptions(
      withPagination(PAGE_SIZE),
      withSort('name', 'ascend'),
      withSearch(keyword || undefined),
    );
    return new PagedClubs((page) => this.api.getAllWithMeta(request(options, page)));
  }
}

/** The list itself says what has gone wrong. */
function request(options: DataGridOptions, page: number) {
  options.paginator.page = page;
  return { options, ignoreInterceptors: SKIP_FEEDBACK_INTERCEPTOR_HEADERS };
}
