import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { Issue } from '@kit/records/issue';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';

/** Stands in for what an issue has prevented. */
@Component({
  selector: 'qor-issue-result-page',
  imports: [ResultPageComponent, TranslocoPipe],
  template: `
    @if (issue(); as issue) {
      <qor-result-page
        [title]="issue.title ?? ('shared/labels.fail.val' | transloco)"
        [subTitle]="issue.text"
        [button]="button()"
        [hasBorderRadius]="true"
        [hasWhiteBackground]="true"
      />
    }
  `,
})
export class IssueResultPageComponent {
  readonly issue = input<Issue | null>();
  readonly button = input<ResultPageButton | null>();
}
