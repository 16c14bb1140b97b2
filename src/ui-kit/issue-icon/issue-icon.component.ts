import { Component, input } from '@angular/core';
import { IconComponent } from '@kit/icon/icon.component';
import type { Issue } from '@kit/records/issue';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';

/** Marks a value that has an issue. */
@Component({
  selector: 'qor-issue-icon',
  imports: [IconComponent, TooltipDirective],
  template: `
    @if (issue(); as issue) {
      <qor-icon
        role="img"
        icon="alert-triangle"
        width="14px"
        [attr.aria-label]="issue.text"
        [class]="'severity-' + issue.severity"
        [qorTooltip]="issue.text"
      />
    }
  `,
  styles: `
    :host {
      display: inline-flex;
    }

    .severity-1 {
      color: var(--theme-color-medium-text);
    }

    .severity-2 {
      color: var(--theme-color-warning-text);
    }

    .severity-3 {
      color: var(--theme-color-danger-text);
    }
  `,
})
export class IssueIconComponent {
  readonly issue = input<Issue | null>();
}
