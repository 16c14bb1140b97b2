import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { catchError, forkJoin, map, of, switchMap, take } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { TrainingGroupsNamesComponent } from '@features/teams/display/training-groups-names.component';
import type { Post } from '../records/post';

/** The teams that a post is for. */
@Component({
  selector: 'qor-post-teams-with-training-groups',
  imports: [TeamsApiModule, TrainingGroupsNamesComponent],
  template: `
    @for (team of teams(); track team.id) {
      <span>
        <ng-container>{{ showTeam() ? team.name : '' }}</ng-container>
        @if (post().training_group_ids?.length) {
          <qor-training-groups-names
            [prefix]="teamGroupPrefix()"
            [suffix]="teamGroupSuffix()"
            [teamId]="team.id"
            [trainingGroupIds]="post().training_group_ids"
          />
        }
      </span>
    }
  `,
  styles: `
    qor-training-groups-names:not(:empty)::before {
      content: ' ';
    }

    span + span::before {
      content: ', ';
    }
  `,
})
export class PostTeamsWithTrainingGroupsComponent {
  private readonly teamsApi = inject(GeneralTeamsApiService);

  readonly post = input.required<Post>();
  /** All teams by name; otherwise only the groups of the post's own team. */
  readonly showTeam = input(false);
  readonly teamGroupPrefix = input('');
  readonly teamGroupSuffix = input('');

  private readonly teamIds = computed(() => {
    const { team_ids, team_id } = this.post();
    const ids = this.showTeam() ? (team_ids ?? []) : [team_id];
    return ids.filter((id) => !!id).sort() as number[];
  });

  protected readonly teams = toSignal(
    toObservable(this.teamIds).pipe(
      switchMap((ids) =>
        ids.length
          ? forkJoin(ids.map((id) => this.teamsApi.getSingle(id, QUIET_REQUEST).pipe(take(1)))).pipe(
              catchError(() => of([])),
            )
          : of([]),
      ),
      map((teams) => teams.map(({ id, name }) => ({ id, name }))),
    ),
  );
}
