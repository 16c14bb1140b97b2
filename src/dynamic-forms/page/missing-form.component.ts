import { Component, inject, input, output } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { FormSkeletonComponent } from '@kit/form-skeleton/form-skeleton.component';
import { IssueResultPageComponent } from '@kit/issue-result-page/issue-result-page.component';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import type { LoadedForm } from './load-form';

/** Stands in the place of a form that isn't there: it is on its way, got lost, or can't be had. */
@Component({
  selector: 'qor-missing-form',
  imports: [FormSkeletonComponent, IssueResultPageComponent, ResultPageComponent, TranslocoPipe],
  template: `
    @let current = form();
    @if (current.hasFailed) {
      <qor-result-page [button]="retryButton" [title]="'shared/labels.fail.val' | transloco" />
    } @else if (current.configuration; as configuration) {
      <qor-issue-result-page [issue]="configuration.form?.error" />
    } @else {
      <qor-form-skeleton [controlCount]="5" [showLabel]="false" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MissingFormComponent {
  readonly form = input.required<LoadedForm>();

  readonly retried = output();

  protected readonly retryButton: ResultPageButton = {
    title$: inject(TranslocoService).selectTranslate('shared/actions.try_again.val'),
    action: () => this.retried.emit(),
  };
}
