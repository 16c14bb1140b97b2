import { Component, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { NEVER, type Observable, switchMap } from 'rxjs';
import { IssueResultPageComponent } from '@kit/issue-result-page/issue-result-page.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { DynamicFormsApiModule } from '../api/dynamic-forms-api.module';
import { DynamicFormsApiService } from '../api/dynamic-forms-api.service';
import { DynamicReadonlyFormContentComponent } from './dynamic-readonly-form-content.component';

/** A block that loads a form and shows its values; anew when the page around it is pulled down. */
@Component({
  selector: 'qor-dynamic-readonly-form-page',
  imports: [
    DynamicFormsApiModule,
    DynamicReadonlyFormContentComponent,
    IssueResultPageComponent,
    LoadedComponent,
    SkeletonComponent,
  ],
  template: `
    <qor-loaded [of]="form">
      <qor-skeleton qorSkeleton variant="content" />
      @if (form.value(); as configuration) {
        @if (configuration.form?.error; as error) {
          <qor-issue-result-page [issue]="error" />
        } @else {
          <qor-dynamic-readonly-form-content
            [dynamicFormConfiguration]="configuration"
            [hideFormTitle]="hideFormTitle()"
            [useNarrowLayout]="useNarrowLayout()"
          />
        }
      }
    </qor-loaded>
  `,
})
export class DynamicReadonlyFormPageComponent {
  private readonly formsApi = inject(DynamicFormsApiService);

  readonly formId = input.required<string>();
  readonly hideFormTitle = input(false);
  readonly useNarrowLayout = input(false);
  /** Says that the values have changed elsewhere. */
  readonly changed$ = input<Observable<unknown> | null>();

  protected readonly form = keepLoaded({
    params: this.formId,
    standsAlone: true,
    load: ({ ignoreInterceptors }, formId) =>
      this.formsApi.getFormData(formId, { isReadonly: true, ignoreInterceptors }),
    announced$: toObservable(this.changed$).pipe(switchMap((changed$) => changed$ ?? NEVER)),
  });
}
