import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { finalize, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { ManagementEventsApiService } from '@features/events/api/management-events-api.service';
import { Event } from '@features/events/records/event';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { PermissionedBoundControlDirective } from '@kit/permissioned/permissioned-bound-control.directive';
import type { ObjectPermissions } from '@session/records/object-permissions';

export interface EventWebVisibility {
  id: number;
  name?: string | null;
  visible_on_web?: boolean | null;
  _permissions?: ObjectPermissions | null;
  REFERENCE_TYPE?: number;
}

/** Puts an event on the club's website, or takes it off. */
@Component({
  selector: 'qor-management-all-events-web-cell',
  imports: [FormsModule, PermissionedBoundControlDirective, ToggleSwitchControlShellComponent, TranslocoPipe],
  template: `
    <qor-toggle-switch-control
      inputSize="small"
      [helpText]="event"
      [isLoading]="isSaving()"
      [label]="'modules.events.filters/is_visible_on_web.labels.positive.val' | transloco"
      [negativeValueLabel]="'modules.events.filters/is_visible_on_web.labels.negative.val' | transloco"
      [ngModel]="isVisible()"
      [qorPermissionedBoundControl]="right()"
      (ngModelChange)="change($event)"
    />
    <!-- For those who hear one switch after the other. -->
    <ng-template #event
      ><span class="spoken">{{ value().name }}</span></ng-template
    >
  `,
  styles: `
    /* The switch is taller than its line; its text stands beside the name of the column. */
    :host {
      margin-block: calc((1lh - var(--qor-touch-target)) / 2);
    }

    .spoken {
      position: absolute;
      width: 1px;
      height: 1px;
      overflow: hidden;
      clip-path: inset(50%);
    }
  `,
})
export class EventWebCellComponent {
  private readonly events = inject(ManagementEventsApiService);
  private readonly tellFailure = tellsFailures();

  readonly value = input.required<EventWebVisibility>();

  protected readonly isVisible = linkedSignal(() => !!this.value().visible_on_web);
  protected readonly isSaving = signal(false);
  protected readonly right = computed(() => ({ object: this.value(), permission: 'write' }));

  /** Without an answer the switch goes back to what is stored. */
  protected change(visible_on_web: boolean): void {
    if (this.isSaving() || visible_on_web === this.isVisible()) return;
    let isSaved = false;
    this.isVisible.set(visible_on_web);
    this.isSaving.set(true);
    this.events
      .updatePart(new Event({ id: this.value().id, visible_on_web }))
      .pipe(
        take(1),
        finalize(() => {
          this.isSaving.set(false);
          if (!isSaved) this.isVisible.set(!visible_on_web);
        }),
      )
      .subscribe({
        next: () => (isSaved = true),
        error: this.tellFailure,
      });
  }
}
