import { JsonPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import type { ActivityLog } from '../records/activity-log';

/** The details of one entry, as the gateway keeps them. */
@Component({
  selector: 'qor-activity-log-content',
  imports: [JsonPipe],
  template: `
    @if (activityLog(); as entry) {
      <pre tabindex="0">{{ entry.meta | json }}</pre>
    }
  `,
  styles: `
    pre {
      margin: 0;
      padding: var(--qor-space-4);
      overflow-x: auto;
      font-size: var(--qor-text-s);
    }
  `,
})
export class ActivityLogContentComponent {
  readonly activityLog = input<ActivityLog | null>();
}
