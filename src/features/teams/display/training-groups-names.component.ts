import { Component, ErrorHandler, type TemplateRef, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { of, switchMap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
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
              .pipe(reportFailure(this.errorHandler, of([])))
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
}
