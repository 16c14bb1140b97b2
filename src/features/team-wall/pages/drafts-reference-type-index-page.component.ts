import { Component, computed, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, type Observable, filter, map, of, switchMap, take } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { AuthService } from '@session/auth.service';
import { draftsDefaultQueryModifiers } from '../drafts/draft-modifiers';
import { type DeletedDraft, DraftsActionsService } from '../drafts/drafts-actions.service';
import { DraftsApiModule } from '../drafts/drafts-api.module';
import { DraftsListComponent } from '../drafts/drafts-list.component';
import { DraftsPageAvailabilityService } from '../drafts/drafts-page-availability.service';

interface DraftKind {
  objectReferenceType: number;
  title: string;
  /** Where to go when nothing is left here. */
  emptyPageId: string;
}

/** By the name in the page's address. */
const KINDS: Readonly<Record<string, DraftKind>> = {
  posts: {
    objectReferenceType: REFERENCE_TYPE.post,
    title: 'modules.drafts.pages/posts_index.val',
    emptyPageId: TEAMS_PAGES.generalTeamsIndex,
  },
};

/** Everything of one kind that the member has begun. It leaves by itself when nothing is left. */
@Component({
  selector: 'qor-drafts-reference-type-index-page',
  imports: [
    DraftsApiModule,
    DraftsListComponent,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    @if (kind(); as kind) {
      <qor-page-header [parentPageId]="kind.emptyPageId" [title]="kind.title | transloco" />
      <ion-content color="light" qorRefreshable>
        <qor-refresher />
        <qor-page-column>
          <qor-drafts-list
            [additionalQueryModifiers]="modifiers() ?? []"
            [objectReferenceType]="kind.objectReferenceType"
          />
        </qor-page-column>
      </ion-content>
    }
  `,
})
export class DraftsReferenceTypeIndexPageComponent {
  private readonly auth = inject(AuthService);
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly availability = inject(DraftsPageAvailabilityService);

  private readonly kindName = toSignal(
    inject(ActivatedRoute).paramMap.pipe(map((params) => params.get('draftReferenceType') ?? '')),
  );
  protected readonly kind = computed(() => KINDS[this.kindName() ?? '']);
  protected readonly modifiers = toSignal(
    toObservable(this.kind).pipe(
      switchMap((kind) => (kind ? draftsDefaultQueryModifiers(kind.objectReferenceType, this.auth) : of([]))),
    ),
  );

  constructor() {
    // Each deletion leads away once at most, and only from here: pages stay alive beneath others.
    inject(DraftsActionsService)
      .draftDeleted.pipe(
        filter(() => this.router.url.endsWith(`/drafts/${this.kindName()}`)),
        switchMap((deleted) => this.findWayOn(deleted)),
        filter((path) => !!path),
        takeUntilDestroyed(),
      )
      .subscribe((path) => void this.router.navigateByUrl(path as string));
  }

  /** To what has become of the draft; without that, away from an empty page. */
  private findWayOn({ redirectPath$ }: DeletedDraft): Observable<string | null> {
    if (redirectPath$) return redirectPath$.pipe(take(1));
    const kind = this.kind();
    if (!kind) return EMPTY;
    return this.availability.draftsCount$(kind.objectReferenceType).pipe(
      take(1),
      filter((count) => count === 0),
      switchMap(() => this.pages.get(kind.emptyPageId)),
      take(1),
      map((page) => page?.absolutePath ?? null),
    );
  }
}
