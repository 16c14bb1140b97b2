import { Component, inject, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import { ManagementMemberTagsApiService } from '@features/members/api/management-member-tags-api.service';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';

/** One or more of the club's tags. */
@Component({
  selector: 'qor-member-tag-chooser',
  imports: [
    FormsUiModule,
    HintComponent,
    LoadedComponent,
    MembersApiModule,
    SelectControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="description()" />
      <qor-loaded [of]="tags">
        <qor-select-control
          formControlName="member_tag_ids"
          mode="multiple"
          [label]="'modules.members.filters/member_tags.labels.member_tags.val' | transloco"
          [labelOnTop]="true"
          [options]="tags.value() ?? []"
        />
      </qor-loaded>
      <qor-form-errors />
    </form>
  `,
})
export class MemberTagChooserComponent extends BaseFormComponent<number[]> {
  private readonly tagsApi = inject(ManagementMemberTagsApiService);

  readonly description = input<string>();

  readonly form = this.formBuilder.group({
    member_tag_ids: this.formBuilder.control<number[] | null>(null, Validators.required),
  });
  override readonly validatorFieldsMap = { 'data.member_tag_ids': 'member_tag_ids' };

  protected readonly tags = keepLoaded({
    load: (request) =>
      this.tagsApi
        .getAll({
          ignoreInterceptors: [SkipInterceptorHeader.loading],
          ...request,
          options: createDataGridOptions(withoutPagination),
        })
        .pipe(map((tags) => tags.map(({ id, name }) => ({ value: id, label: name ?? '' })))),
  });

  submitForm(): void {
    this.validateForm();
    const { member_tag_ids: ids } = this.form.value;
    if (this.form.valid && ids) this.emitValue(ids);
  }
}
