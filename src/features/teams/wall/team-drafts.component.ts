import { Component, ElementRef, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { filter, of, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { activeMemberId } from '@features/members/active-member-id';
import { draftMemberFilter } from '@features/team-wall/drafts/draft-modifiers';
import { DraftsActionsService } from '@features/team-wall/drafts/drafts-actions.service';
import { DraftsApiModule } from '@features/team-wall/drafts/drafts-api.module';
import { DraftsListComponent } from '@features/team-wall/drafts/drafts-list.component';
import { DraftsPageAvailabilityService } from '@features/team-wall/drafts/drafts-page-availability.service';
import { postCustomId, postDraftTeamFilter } from '@features/team-wall/records/post-drafts';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { holdAtTop } from '@kit/page/hold-at-top';

/** What the acting member has begun to write for a team's wall. */
@Component({
  selector: 'qor-team-drafts',
  imports: [DraftsApiModule, DraftsListComponent, ListHeadingComponent, TranslocoPipe],
  template: `
    @if (count()) {
      <qor-drafts-list
        [additionalDraftComponentData]="draftData"
        [additionalQueryModifiers]="modifiers()"
        [objectReferenceType]="post"
        [shouldHideDefaultEmptyContentTpl]="true"
        [shouldHideDefaultLoadingContentTpl]="true"
        [titleTpl]="title"
      />
      <ng-template let-loadedCount #title>
        @if (loadedCount) {
          <qor-list-heading>{{ 'modules.drafts.pages/posts_index.val' | transloco }}</qor-list-heading>
        }
      </ng-template>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }
  `,
})
export class TeamDraftsComponent {
  private readonly availability = inject(DraftsPageAvailabilityService);
  private readonly memberId = activeMemberId();

  readonly teamId = input.required<number>();

  protected readonly post = REFERENCE_TYPE.post;
  protected readonly draftData = { showTeamBeforeTrainingGroups: true };

  protected readonly modifiers = computed(() => {
    const memberId = this.memberId();
    return memberId ? [postDraftTeamFilter(this.teamId()), draftMemberFilter(memberId)] : [];
  });

  protected readonly count = toSignal(
    toObservable(this.modifiers).pipe(
      switchMap((modifiers) =>
        modifiers.length ? this.availability.draftsCount$(REFERENCE_TYPE.post, modifiers) : of(0),
      ),
    ),
  );

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Whoever saves a post for later sees where it lies.
    inject(DraftsActionsService)
      .draftCreated.pipe(
        filter(({ custom_id }) => custom_id === postCustomId(this.teamId())),
        takeUntilDestroyed(),
      )
      .subscribe(() => void holdAtTop(element));
  }
}
