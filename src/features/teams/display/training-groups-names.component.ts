import { Component, ErrorHandler, type TemplateRef, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { EMPTY, type Observable, of, retry, switchMap } from 'rxjs';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { TeamsApiModule } from '../api/teams-api.module';
import { TrainingGroupsApiService } from '../api/training-groups-api.service';

/** The names of some training groups of a team, between a prefix and a suffix. */
@Component({
  selector: 'qor-training-groups-names',
  imports: [StringTemplateOutletDirective, TeamsApiModule],
  template: `
    @if (names(); as names) {
      <ng-container *qorStringTemplateOutlet="prefix()">{{ prefix() }}</ng-container>{{ names
      }}<ng-container *qorStringTemplateOutlet="suffix()">{{ suffix() }}</ng-container>
    }
  `,
})
export class TrainingGroupsNamesComponent {
  private readonly trainingGroups = inject(TrainingGroupsApiService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly pulled$ = inject(RefreshableDirective, { optional: true })?.refreshSilent$ ?? EMPTY;

  readonly teamId = input<number | null>();
  readonly trainingGroupIds = input<readonly number[] | null>();
  readonly prefix = input<string | TemplateRef<unknown> | null>();
  readonly suffix = input<string | TemplateRef<unknown> | null>();

  private readonly trainingGroupsOfTeam = toSignal(
    toObservable(this.teamId).pipe(
      switchMap((teamId) =>
        teamId
          ? this.trainingGroups
              .getAllByTeam(teamId, QUIET_REQUEST_HEADERS)
              .pipe(retry({ delay: (error: unknown) => this.waitForPull(error) }))
          : of([]),
      ),
    ),
  );

  /** In the order of the team's groups. */
  protected readonly names = computed(() =>
    (this.trainingGroupsOfTeam() ?? [])
      .filter(({ id }) => this.trainingGroupIds()?.includes(id))
      .map(({ name }) => name)
      .join(', '),
  );

  /** Names that got lost are asked for again when the page is pulled down. */
  private waitForPull(error: unknown): Observable<void> {
    this.errorHandler.handleError(error);
    return this.pulled$;
  }
}
