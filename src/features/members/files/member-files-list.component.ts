import { NgTemplateOutlet } from '@angular/common';
import { Component, ElementRef, computed, inject, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { switchMap } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenShown } from '@core/lib/when-shown';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { downloadsFiles } from '@kit/file-item/downloads-files';
import { FileItemComponent } from '@kit/file-item/file-item.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { GeneralMemberFilesApiService } from '../api/general-member-files-api.service';
import { MemberFilesApiModule } from '../api/member-files-api.module';
import { MembersActionsService } from '../members-actions.service';

/** What the club has shared with a member, the latest first; a tap downloads. */
@Component({
  selector: 'qor-member-files-list',
  imports: [
    EntityListShellComponent,
    FileItemComponent,
    FilesApiModule,
    IonItem,
    ItemListComponent,
    MemberFilesApiModule,
    NgTemplateOutlet,
    NoResultsComponent,
    TranslocoPipe,
  ],
  template: `
    @if (options(); as options) {
      <qor-entity-list [dataLoader]="dataLoader" [emptyContentTpl]="empty" [options]="options" [recordTpl]="record" />
    } @else {
      <ng-container [ngTemplateOutlet]="empty" />
    }
    <ng-template let-file #record>
      <qor-item-list [inlineLines]="true" [isSingle]="true">
        <ion-item>
          <qor-file-item
            [fileFormatIcon]="file.fileFormatIcon"
            [name]="file.name || file.filename"
            (fileDownload)="handleDownloadFile(file)"
          />
        </ion-item>
      </qor-item-list>
    </ng-template>
    <ng-template #empty>
      <qor-no-results
        illustration="no-file-document-dualtone"
        [subTitle]="'modules.files/hints.no_data.desc' | transloco"
        [title]="'modules.files/hints.no_data.title' | transloco"
      />
    </ng-template>
  `,
})
export class MemberFilesListComponent {
  private readonly files = inject(GeneralMemberFilesApiService);

  readonly memberId = input<number | null>();
  protected readonly handleDownloadFile = downloadsFiles();

  protected readonly options = computed(() => {
    const memberId = this.memberId();
    return memberId
      ? createDataGridOptions(sortByCreatedDesc, withFilter('member_id', FilterOperator.EQUAL, memberId))
      : null;
  });

  protected readonly dataLoader = (options: RequestOptions) => this.files.getAllWithMeta(options);

  constructor() {
    // Members are told of a new file, and look for it here.
    const refreshable = inject(RefreshableDirective, { optional: true });
    const list = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    inject(MembersActionsService)
      .changesOf(() => this.memberId() ?? undefined)
      .pipe(
        switchMap(() => whenShown(list)),
        takeUntilDestroyed(),
      )
      .subscribe(() => refreshable?.renew());
  }
}
