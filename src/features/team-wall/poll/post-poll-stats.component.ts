import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { forkJoin, map, of, switchMap, take } from 'rxjs';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { MemberAuthorAvatarComponent } from '@features/members/avatars/member-author-avatar.component';
import { MemberAvatarComponent } from '@features/members/avatars/member-avatar.component';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { TeamMembersApiService } from '@features/teams/api/team-members-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { TrainingGroupsApiService } from '@features/teams/api/training-groups-api.service';
import { TeamAccessType } from '@features/teams/records/team-access-type';
import type { TeamMember } from '@features/teams/records/team-member';
import type { TrainingGroup } from '@features/teams/records/training-group';
import { BadgeComponent } from '@kit/badge/badge.component';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { DrawersService } from '@kit/drawers/drawers.service';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { PostsApiModule } from '../api/posts-api.module';
import { PostsApiService } from '../api/posts-api.service';
import type { Post } from '../records/post';
import type { PostVote } from '../records/post-vote';
import { membersWithoutVote } from './members-without-vote';

interface PollResults {
  votes: PostVote[];
  /** Only squads know who belongs to them. */
  canShowRoster: boolean;
  roster: TeamMember[];
  groups: TrainingGroup[];
}

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** All votes, the members who haven't voted, or the votes for one answer, by its position. */
type View = 'voted' | 'notVoted' | number;

/** Who has voted for what in a poll, and who hasn't yet. */
@Component({
  selector: 'qor-post-poll-stats',
  imports: [
    BadgeComponent,
    DotDividedTextComponent,
    FancyDatePipe,
    LoadedComponent,
    MemberAuthorAvatarComponent,
    MemberAvatarComponent,
    PostsApiModule,
    TeamsApiModule,
    TranslocoPipe,
  ],
  template: `
    @if (post().title || post().can_vote_until) {
      <div class="about">
        <b>{{ post().title }}</b>
        @if (post().isSurveyExpired) {
          <div>{{ 'modules.posts/surveys.labels.poll_ended.val' | transloco }}</div>
        } @else if (post().can_vote_until; as end) {
          <div>
            {{ 'modules.posts/surveys.labels.poll_ending_at.val' | transloco }} {{ end | fancyDate: 'fancyDate' }}
          </div>
        }
      </div>
    }
    <qor-loaded skeleton="textWithIcon" [of]="results">
      @if (results.value(); as results) {
        @if (results.votes.length || results.canShowRoster) {
          <div class="card views" role="tablist">
            @for (row of views(); track row.view) {
              <button
                type="button"
                role="tab"
                [attr.aria-selected]="row.view === activeIndex()"
                [style.--share.%]="row.share"
                (click)="activeIndex.set(row.view)"
              >
                @if (row.letter) {
                  <span class="letter">{{ row.letter }}</span>
                }
                <span class="title">{{ row.key ? (row.key | transloco) : row.title }}</span>
                <qor-badge [qorAtom]="row.view === activeIndex() ? 'secondary' : 'medium'">{{ row.count }}</qor-badge>
              </button>
            }
          </div>
        }
        <div class="card members">
          @for (vote of shownVotes(); track vote.id) {
            <button type="button" (click)="openMemberDrawer(vote.author?.member_id)">
              <qor-member-author-avatar [author]="vote.author" />
              <span class="title">
                {{ vote.author?.name }}
                <qor-dot-divided-text
                  [parts]="[
                    vote.created_at | fancyDate: 'relativeNowOffsetShort',
                    vote.author?.isRepresentative ? vote.author?.member_name : null,
                  ]"
                />
              </span>
              @if (activeIndex() === 'voted') {
                <span class="letter">{{ letterOf(vote) }}</span>
              }
            </button>
          }
          @for (teamMember of shownRoster(); track teamMember.id) {
            <button type="button" (click)="openMemberDrawer(teamMember.member_id)">
              <qor-member-avatar [member]="teamMember.member" />
              <span class="title">{{ teamMember.member?.full_name }}</span>
            </button>
          }
          @if (!shownVotes().length && !shownRoster().length) {
            <p>{{ 'modules.fis/actions.no_members_data.title' | transloco }}</p>
          }
        </div>
      }
    </qor-loaded>
  `,
  styleUrl: './post-poll-stats.component.scss',
})
export class PostPollStatsComponent {
  private readonly postsApi = inject(PostsApiService);
  private readonly teamsApi = inject(GeneralTeamsApiService);
  private readonly teamMembersApi = inject(TeamMembersApiService);
  private readonly trainingGroupsApi = inject(TrainingGroupsApiService);
  private readonly drawers = inject(DrawersService);

  readonly post = input.required<Post>();

  protected readonly results = keepLoaded({
    params: () => this.post(),
    load: (_, post) =>
      forkJoin({
        votes: this.postsApi.getPostVotes(post, { clearCacheBeforeRequest: true }).pipe(take(1)),
        team: this.teamsApi.getSingle(post.team_id as number).pipe(take(1)),
      }).pipe(
        switchMap(({ votes, team }) => {
          const canShowRoster = !isOpenTeam(team.access_type);
          return forkJoin({
            roster: canShowRoster ? this.loadRoster(post, votes) : of([]),
            groups: this.trainingGroupsApi.getAllByTeam(post.team_id as number).pipe(take(1)),
          }).pipe(map((others): PollResults => ({ votes, canShowRoster, ...others })));
        }),
      ),
  });

  private readonly waiting = computed(() => {
    const results = this.results.value();
    return results ? membersWithoutVote(this.post(), results.votes, results.roster, results.groups) : [];
  });

  /** Without a vote the question is who is missing. */
  protected readonly activeIndex = linkedSignal<View>(() => {
    const results = this.results.value();
    return results && !results.votes.length && results.canShowRoster ? 'notVoted' : 'voted';
  });

  protected readonly views = computed(() => {
    const { votes = [], canShowRoster } = this.results.value() ?? {};
    const voted = { view: 'voted' as View, key: 'modules.posts/surveys.labels.all_votes.abbr', count: votes.length };
    const notVoted = {
      view: 'notVoted' as View,
      key: 'modules.posts/surveys.labels.member_without_votes.abbr',
      count: this.waiting().length,
    };
    const choices = (this.post().survey_choices ?? []).map(({ id, label }, index) => {
      const count = votes.filter(({ post_choice_id }) => post_choice_id === id).length;
      const share = votes.length && (count / votes.length) * 100;
      return { view: index as View, key: null, title: label, letter: LETTERS[index], count, share };
    });
    return [voted, ...(canShowRoster ? [notVoted] : []), ...choices].map((row) => ({
      letter: undefined,
      title: null,
      share: 0,
      ...row,
    }));
  });

  protected readonly shownVotes = computed(() => {
    const view = this.activeIndex();
    const votes = this.results.value()?.votes ?? [];
    if (typeof view === 'string') return view === 'voted' ? votes : [];
    const chosen = this.post().survey_choices?.[view]?.id;
    return votes.filter(({ post_choice_id }) => post_choice_id === chosen);
  });
  protected readonly shownRoster = computed(() => (this.activeIndex() === 'notVoted' ? this.waiting() : []));

  protected letterOf({ post_choice_id }: PostVote): string | undefined {
    return LETTERS[(this.post().survey_choices ?? []).findIndex(({ id }) => id === post_choice_id)];
  }

  protected openMemberDrawer(memberId: number | null | undefined): void {
    if (memberId) this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId: memberId });
  }

  private loadRoster({ team_id }: Post, votes: readonly PostVote[]) {
    const voters = [...new Set(votes.map(({ member_id }) => member_id))];
    const options = createDataGridOptions(
      withoutPagination,
      withRelations(['member']),
      withFilter('team_id', FilterOperator.EQUAL, team_id),
      voters.length ? withFilter('member_id', FilterOperator.NOT_IN, voters) : noModifier,
    );
    return this.teamMembersApi.getAll(options).pipe(take(1));
  }
}

const isOpenTeam = (type: string | null | undefined): boolean =>
  type === TeamAccessType.everyone || type === TeamAccessType.group;
