import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { REPLICATION_ACTIONS } from '@forms/controls/replicated-value/replication-actions.token';
import type { ReplicationDefinition } from '@forms/controls/replicated-value/replication-definition';

/** Names the language that a message is about, and leads to it where that is possible. */
@Component({
  selector: 'qor-replication-error-name',
  template: `
    @if (isVisible() !== false) {
      <br />
      <strong>
        @if (actions?.replicationSelected && replicationDefinition().replicationId) {
          <button type="button" (click)="select()">{{ replicationDefinition().name }}</button>:
        } @else {
          {{ replicationDefinition().name }}:
        }
      </strong>
    }
  `,
  styles: `
    button {
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-decoration: underline;
      cursor: pointer;
    }
  `,
})
export class ReplicationErrorNameComponent {
  readonly replicationDefinition = input.required<ReplicationDefinition>();

  protected readonly actions = inject(REPLICATION_ACTIONS, { optional: true });
  protected readonly isVisible = toSignal(this.actions?.isReplicationsVisible$ ?? of(true));

  protected select(): void {
    this.actions?.replicationSelected?.next(this.replicationDefinition().replicationId);
  }
}
