import { Component, computed, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { IonRippleEffect } from '@ionic/angular/ion-ripple-effect';
import { TranslocoPipe } from '@jsverse/transloco';
import { catchError, combineLatest, map, of, switchMap } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { isAndroid } from '@core/lib/is-android';
import { MemberAuthorItemShellComponent } from '@features/members/author/member-author-item-shell.component';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { TrainingGroupsNamesComponent } from '@features/teams/display/training-groups-names.component';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { IconComponent } from '@kit/icon/icon.component';
import { LinkComponent } from '@kit/link/link.component';
import { TagComponent } from '@kit/tag/tag.component';
import { CanActiveMemberPipe } from '@session/permissions/can-active-member.pipe';
import { PostsApiModule } from '../api/posts-api.module';
import { PostsUserViewRecordsService } from '../api/posts-user-view-records.service';
import { PostContentComponent } from '../content/post-content.component';
import { GalleryPreviewComponent } from '../gallery/gallery-preview.component';
import { PostPollComponent } from '../poll/post-poll.component';
import type { Post } from '../records/post';
import { VersatilePostComponent } from './versatile-post.component';

/** A tap anywhere opens the post, which the list sees to. What has a purpose of its own keeps its taps. */
@Component({
  selector: 'qor-touch-post',
  imports: [
    CanActiveMemberPipe,
    FancyDatePipe,
    GalleryPreviewComponent,
    IconComponent,
    IonRippleEffect,
    LinkComponent,
    MemberAuthorItemShellComponent,
    PostContentComponent,
    PostPollComponent,
    PostsApiModule,
    RouterLink,
    TagComponent,
    TeamsApiModule,
    TrainingGroupsNamesComponent,
    TranslocoPipe,
  ],
  template: `
    @if (shownPost(); as post) {
      @let isFolded = isSearchVariant && !isOpen();
      <!-- A wall has many posts, and the same buttons in each. -->
      @let ofAuthor = post.author?.name ? post.author?.name + ', ' : '';
      @let ofPost = ': ' + (post.title || ofAuthor + (post.created_at | fancyDate: 'fancyDateTime'));
      <article [class.card]="!isDetailPage" [class.ion-activatable]="!isDetailPage" [class.is-unread]="post.isUnread">
        <header>
          <qor-member-author-item
            [author]="post.author"
            [hasPadding]="false"
            [isMemberDrawerDisabled]="post.author?.isAdmin"
            [showAge]="false"
            (click)="$event.stopPropagation()"
          />
          @if (!isDetailPage && !isSearchVariant) {
            @if (post.isUnread) {
              <b class="new">{{ 'modules.posts/labels.unread_post.abbr' | transloco }}</b>
            }
            @if (post.is_pinned) {
              <qor-icon
                role="img"
                icon="pin"
                width="14px"
                [attr.aria-label]="'modules.posts/labels.pinned.val' | transloco"
              />
            }
          }
        </header>
        @if (post.title) {
          <h2 dir="auto">{{ post.title }}</h2>
        }
        <qor-post-content [post]="post" />
        @if (!isFolded) {
          @if (imageIds().length) {
            <qor-gallery-preview [imageIds]="imageIds()" [suffix]="ofPost" (click)="$event.stopPropagation()" />
          }
          @if (post.hasPoll) {
            <qor-post-poll [post]="post" (click)="$event.stopPropagation()" />
          }
        }
        <footer>
          <div class="about">
            @if (isSearchVariant && teamName(); as name) {
              <div>
                {{ name }}
                <qor-training-groups-names
                  prefix="("
                  suffix=")"
                  [teamId]="groupsTeamId()"
                  [trainingGroupIds]="post.training_group_ids"
                />
              </div>
            } @else {
              <qor-training-groups-names
                [prefix]="('modules.posts/labels.has_training_groups.val' | transloco) + ': '"
                [teamId]="groupsTeamId()"
                [trainingGroupIds]="post.training_group_ids"
              />
            }
            @if (post.created_at; as created) {
              <div>
                {{ created | fancyDate: 'fancyDateTime' }}
                @if (post.content_updated_at; as updated) {
                  @if (isDetailPage) {
                    ·
                    <span class="updated"
                      >{{ 'shared/labels.updated_date.abbr' | transloco }}
                      {{ updated | fancyDate: 'fancyDateTime' }}</span
                    >
                  } @else {
                    <qor-icon
                      role="img"
                      icon="app-team-post-edit-pen"
                      width="12px"
                      [attr.aria-label]="'shared/labels.updated_date.abbr' | transloco"
                      [forceInline]="true"
                    />
                  }
                }
                @if (post.notified_at) {
                  <qor-icon
                    role="img"
                    icon="alarm-bell-custom-fill"
                    width="14px"
                    [attr.aria-label]="'modules.posts/labels.notified.val' | transloco"
                    [forceInline]="true"
                  />
                }
              </div>
            }
            @if (isSearchVariant && (imageIds().length || post.surveyVotesCount)) {
              @let more = (isOpen() ? 'shared/actions.show_less.val' : 'shared/actions.show_more.val') | transloco;
              <qor-link [attr.aria-label]="more + ofPost" (click)="handleShowMoreButtonClick(post, $event)">{{
                more
              }}</qor-link>
            } @else if (post.isUnread) {
              @let read = 'modules.posts/actions.mark_as_read.val' | transloco;
              <qor-link [attr.aria-label]="read + ofPost" (click)="markAsRead($event, post)">{{ read }}</qor-link>
            }
          </div>
          @if (!isDetailPage) {
            <div class="counters">
              @if (isFolded) {
                @if (post.surveyVotesCount) {
                  <button
                    type="button"
                    [attr.aria-label]="
                      ('modules.posts/labels.survey.val' | transloco) + ' ' + post.surveyVotesCount + ofPost
                    "
                    (click)="handleShowMoreButtonClick(post, $event)"
                  >
                    <qor-tag iconName="poll" iconSize="14" qorAtom="light" [value]="post.surveyVotesCount" />
                  </button>
                }
                @if ({ object: post, permission: 'view-statistics' } | qorCanActiveMember) {
                  <qor-tag
                    role="img"
                    iconName="view-1-alt"
                    iconSize="14"
                    qorAtom="light"
                    [attr.aria-label]="
                      ('modules.posts/labels.views.val' | transloco) + ' ' + (post.user_views_count ?? 0)
                    "
                    [value]="post.user_views_count ?? 0"
                  />
                }
                @if (imageIds().length) {
                  <button
                    type="button"
                    [attr.aria-label]="
                      ('modules.posts/images.labels.photo_gallery.val' | transloco) + ' ' + imageIds().length + ofPost
                    "
                    (click)="handleShowMoreButtonClick(post, $event)"
                  >
                    <qor-tag iconName="file-image" iconSize="14" qorAtom="light" [value]="imageIds().length" />
                  </button>
                }
              }
              @if (post.comments_enabled) {
                <a
                  fragment="comments"
                  [attr.aria-label]="
                    ('shared/labels.comments.val' | transloco) + ' ' + (post.comments_count ?? 0) + ofPost
                  "
                  [routerLink]="teamPostDetailPageLink"
                  (click)="$event.stopPropagation()"
                >
                  <qor-tag iconName="app-comment" iconSize="14" qorAtom="light" [value]="post.comments_count ?? 0" />
                </a>
              }
              @if (post.attachments?.length; as count) {
                <a
                  fragment="attachments"
                  [attr.aria-label]="('shared/labels.attachments.val' | transloco) + ' ' + count + ofPost"
                  [routerLink]="teamPostDetailPageLink"
                  (click)="$event.stopPropagation()"
                >
                  <qor-tag iconName="app-attachment" iconSize="14" qorAtom="light" [value]="count" />
                </a>
              }
            </div>
          }
        </footer>
        @if (hasRipple && !isDetailPage) {
          <ion-ripple-effect />
        }
      </article>
    }
  `,
  styleUrl: './touch-post.component.scss',
})
export class TouchPostComponent extends VersatilePostComponent {
  private readonly viewRecords = inject(PostsUserViewRecordsService);
  private readonly teams = inject(GeneralTeamsApiService);

  protected readonly hasRipple = isAndroid();
  protected readonly isOpen = signal(false);
  protected readonly imageIds = computed(
    () => (this.shownPost()?.images ?? []).map(({ image_id }) => image_id).filter((id) => !!id) as number[],
  );

  /** Most posts are for whole teams: their groups aren't asked for. */
  protected readonly groupsTeamId = computed(() => {
    const post = this.shownPost();
    return post?.training_group_ids?.length ? post.team_id : null;
  });

  /** Null where the address names the team already. */
  protected readonly teamName = toSignal(
    combineLatest([inject(ActivatedRoute).queryParams, toObservable(computed(() => this.shownPost()?.team_id))]).pipe(
      switchMap(([{ team_id }, teamId]) =>
        team_id || !teamId || !this.isSearchVariant ? of(null) : this.nameOf(teamId),
      ),
    ),
  );

  private hasMarkedAsRead = false;

  protected markAsRead(event: Event, post: Post): void {
    event.preventDefault();
    event.stopPropagation();
    this.userViewedPost(post, UserViewRecordSource.manual);
  }

  protected handleShowMoreButtonClick(post: Post, event: Event): void {
    event.preventDefault();
    event.stopPropagation();
    this.userViewedPost(post, UserViewRecordSource.automatic);
    this.isOpen.update((isOpen) => !isOpen);
  }

  private userViewedPost(post: Post, source: UserViewRecordSource): void {
    if (this.hasMarkedAsRead) return;
    this.hasMarkedAsRead = true;
    this.viewRecords.userViewedPost(post.id, source);
    post.was_seen_by_me = true;
    this.shownPost.set(post);
  }

  private nameOf(teamId: number) {
    return this.teams.getAllByTargetSeason(AdditionalSeasonChoice.allActiveSeasons, QUIET_REQUEST).pipe(
      map((teams) => teams.find(({ id }) => id === teamId)?.name ?? null),
      catchError(() => of(null)),
    );
  }
}
