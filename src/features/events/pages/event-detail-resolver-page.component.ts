import { Component, ErrorHandler, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { combineLatest, map, of, switchMap, take, throwIfEmpty } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns } from '@core/query/data-grid-modifiers';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { SkeletonPageComponent } from '@kit/skeleton-page/skeleton-page.component';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import { EventDetailTab } from '../detail/event-detail-tab';
import { EventProperty } from '../records/event-property';
import type { Event } from '../records/event';

const ATTENDANCE_PARAM = 'is-event-attendance-page';

const KIND = createDataGridOptions(withOnlyColumns([EventProperty.id, EventProperty.purpose]));

/** Links that know only the id of an event end here; the page gives way to the event's own. */
@Component({
  selector: 'qor-event-detail-resolver-page',
  imports: [
    EventsApiModule,
    IonContent,
    PageHeaderComponent,
    ResultPageComponent,
    SkeletonPageComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [title]="title | transloco" />
    <ion-content color="light">
      @if (hasFailed()) {
        <qor-result-page
          subTitle="Pomocí tlačítka níže přejdi na přehled"
          title="Při načítání události nastala chyba"
          [button]="button"
        />
      } @else {
        <qor-skeleton-page />
      }
    </ion-content>
  `,
})
export class EventDetailResolverPageComponent {
  private readonly events = inject(EventsApiService);
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly errorHandler = inject(ErrorHandler);

  protected readonly title = EVENTS_PAGES.generalEventDetailResolver;
  protected readonly hasFailed = signal(false);
  protected readonly button: ResultPageButton = { title$: of('Přejít na přehled'), url: '/' };

  constructor() {
    combineLatest([this.route.paramMap, this.route.queryParamMap])
      .pipe(
        switchMap(([params, queryParams]) =>
          this.events.getSingle(Number(params.get('eventId')), KIND).pipe(
            map((event) => ({
              path: this.pathOf(event),
              fragment: queryParams.get(ATTENDANCE_PARAM)
                ? EventDetailTab.attendance
                : (this.route.snapshot.fragment ?? undefined),
            })),
          ),
        ),
        take(1),
        // Some refusals end without a word.
        throwIfEmpty(),
        takeUntilDestroyed(),
      )
      .subscribe({
        next: ({ path, fragment }) => {
          void this.router.navigate([path], { fragment, replaceUrl: true, queryParamsHandling: 'preserve' });
        },
        error: (error: unknown) => {
          this.errorHandler.handleError(error);
          this.hasFailed.set(true);
        },
      });
  }

  private pathOf({ id: eventId, specificType: eventSpecificType }: Event): string {
    const page = this.pages.getRawPage(EVENTS_PAGES.generalPurposeEventDetail);
    return page && eventSpecificType ? fillPathParams(page.absolutePath, { eventSpecificType, eventId }) : '/';
  }
}
