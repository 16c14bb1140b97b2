import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonItem } from '@ionic/angular/ion-item';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import { TranslocoPipe } from '@jsverse/transloco';
import { Subject, startWith, switchMap } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';
import { DRAFTS_PAGE_IDS } from '@core/pages/drafts-pages';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DraftsApiModule } from '@features/team-wall/drafts/drafts-api.module';
import { DraftsPageAvailabilityService } from '@features/team-wall/drafts/drafts-page-availability.service';
import { BadgeComponent } from '@kit/badge/badge.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';

/** The way to the posts that the acting member has begun, while there are any. */
@Component({
  selector: 'qor-post-drafts-entry',
  imports: [
    BadgeComponent,
    DraftsApiModule,
    IonItem,
    IonRouterLink,
    ItemDetailIconComponent,
    ItemListComponent,
    ItemTextComponent,
    MaxDigitsPipe,
    PageLinkPipe,
    RouterLink,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    @let link = page() | pageLink: { draftReferenceType: 'posts' };
    @if (count() && link) {
      <qor-item-list [inlineLines]="true" [isSingle]="true">
        <ion-item [button]="true" [detail]="false" [routerLink]="link">
          <qor-thumbnail slot="start" iconName="draft" qorAtom="secondary" size="small" />
          <qor-item-text>{{ 'modules.drafts.pages/posts_index.val' | transloco }}</qor-item-text>
          <qor-badge slot="end" qorAtom="secondary" size="small">{{ count() | maxDigits }}</qor-badge>
          <qor-item-detail-icon slot="end" />
        </ion-item>
      </qor-item-list>
    }
  `,
  styles: `
    [slot='start'] {
      margin-inline-end: var(--qor-space-3);
    }
  `,
})
export class PostDraftsEntryComponent {
  private readonly availability = inject(DraftsPageAvailabilityService);
  private readonly countWanted$ = new Subject<void>();

  protected readonly page = toSignal(inject(PagesRegisterService).get(DRAFTS_PAGE_IDS.draftsReferenceTypeIndexPage));
  protected readonly count = toSignal(
    this.countWanted$.pipe(
      // The page that somebody comes back to stands first.
      switchMap(() => whenIdle$),
      startWith(null),
      switchMap(() => this.availability.draftsCount$(REFERENCE_TYPE.post)),
    ),
  );

  /** Drafts are also written on other devices. */
  countAgain(): void {
    this.countWanted$.next();
  }
}
