import { Component, computed, inject, input } from '@angular/core';
import { of } from 'rxjs';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { DynamicActionItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { downloadsFiles } from '@kit/file-item/downloads-files';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { HealthCheckupsApiService } from '../api/health-checkups-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { MembersActionsService } from '../members-actions.service';
import type { MemberHealthCheckup } from '../records/member-health-checkup';

/** The check-ups of a member, the latest first; a tap downloads the file. */
@Component({
  selector: 'qor-member-health-checkups-files-list',
  imports: [DynamicActionListComponent, FilesApiModule, LoadedComponent, MembersApiModule],
  template: `
    <qor-loaded [of]="checkups">
      @if (items().length) {
        <qor-dynamic-action-list [items]="items()" />
      }
    </qor-loaded>
  `,
})
export class MemberHealthCheckupsFilesListComponent {
  private readonly api = inject(HealthCheckupsApiService);
  private readonly dates = inject(FancyDateService);
  private readonly members = inject(MembersActionsService);
  private readonly download = downloadsFiles();

  readonly memberId = input<number | null>();

  protected readonly checkups = keepLoaded({
    params: () => this.memberId() ?? undefined,
    announced$: this.members.changesOf(() => this.memberId() ?? undefined),
    load: (request, memberId) =>
      this.api.getAll({
        ...request,
        options: createDataGridOptions(
          withFilter('member_id', FilterOperator.EQUAL, memberId),
          sortByCreatedDesc,
          withoutPagination,
        ),
      }),
  });

  protected readonly items = computed(() =>
    (this.checkups.value() ?? []).map((checkup) => this.mapHealthCheckupToDynamicItem(checkup)),
  );

  constructor() {
    this.members.healthCheckupUploaded.pipe(takeUntilDestroyed()).subscribe((uploaded) => {
      if (uploaded.member_id === this.memberId()) this.checkups.update((checkups) => [uploaded, ...checkups]);
    });
  }

  private mapHealthCheckupToDynamicItem(checkup: MemberHealthCheckup): DynamicActionItem {
    const { filename, fileFormatIcon, validity } = checkup;
    const from = validity?.from;
    return {
      type: 'file',
      label$: of(from ? this.dates.formatDate(from, FancyDateFormat.fancyDate) : (filename ?? '')),
      icon: { name: fileFormatIcon, color: 'clubColor' },
      action: () => this.download(checkup),
    };
  }
}
