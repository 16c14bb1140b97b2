import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { combineLatest, of, switchMap, take } from 'rxjs';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ActivityLogsOpenDialogService } from '@features/administration/activity-logs/activity-logs-open-dialog.service';
import { ActivityLogsModule } from '@features/administration/activity-logs/activity-logs.module';
import { ButtonComponent } from '@kit/button/button.component';
import { DrawersService } from '@kit/drawers/drawers.service';
import { PermissionedButtonDirective } from '@kit/permissioned/permissioned-button.directive';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { PermissionedDirective } from '@session/permissions/permissioned.directive';
import { EventsServicesModule } from '../../events-services.module';
import { EventLinkResolver } from '../../links/event-link-resolver.service';
import type { Event } from '../../records/event';
import { EventModalFormsModule } from '../event-modal-forms.module';
import { EventModalFormsService } from '../event-modal-forms.service';
import { ManagementEventActionsService } from '../management-event-actions.service';

const { activityLog: ACTIVITY_LOG, attendance: ATTENDANCE, event: EVENT } = REFERENCE_TYPE;

/** Where an event opens, and what its organisers can do with it. */
@Component({
  selector: 'qor-event-drawer-actions',
  imports: [
    ActivityLogsModule,
    ButtonComponent,
    EventModalFormsModule,
    EventsServicesModule,
    PageLinkPipe,
    PermissionedButtonDirective,
    PermissionedDirective,
    RouterLink,
    TranslocoPipe,
  ],
  template: `
    @let shown = event();
    @let read = { object: shown, permission: 'read' };
    @let write = { object: shown, permission: 'write' };
    @if (!shown.is_archived) {
      @if (links()?.detail; as link) {
        <span>{{ 'tarnfold/labels.general_segment.val' | transloco }}</span>
        <qor-button color="systemContrast" tabindex="-1" [routerLink]="link">{{
          'shared/actions.open_detail.val' | transloco
        }}</qor-button>
      }
      @if (links()?.attendance; as link) {
        <qor-button
          *qorPermissioned="read"
          qorPermissionedButton
          color="systemContrast"
          tabindex="-1"
          [routerLink]="link"
          >{{
            (shown.isTraining
              ? 'modules.events/actions.show_training_event_attendance.val'
              : 'modules.events/actions.show_simple_event_presence.val'
            ) | transloco
          }}</qor-button
        >
      }
      <span *qorPermissioned="read; hideWhenInaccessible: true">{{
        'tarnfold/labels.management_segment.val' | transloco
      }}</span>
    }
    @if (detailPage(); as page) {
      <qor-button
        *qorPermissioned="read"
        qorPermissionedButton
        color="systemContrast"
        tabindex="-1"
        [routerLink]="page | pageLink: shown.id"
        >{{ 'shared/actions.open_detail.val' | transloco }}</qor-button
      >
    }
    <qor-button
      *qorPermissioned="{ object: shown, permission: 'read', relatedObjectType: activityLog }"
      qorPermissionedButton
      color="systemContrast"
      (click)="activityLogs.openActivityLogDialog(eventType, shown.id)"
      >{{ 'modules.activity_logs/actions.show_activity_log.val' | transloco }}</qor-button
    >
    @if (attendancePage(); as page) {
      @if (!shown.is_archived) {
        <qor-button
          *qorPermissioned="{ object: shown, permission: 'read', relatedObjectType: attendance }"
          qorPermissionedButton
          color="systemContrast"
          tabindex="-1"
          [routerLink]="page | pageLink: shown.id"
          >{{ pages.managementEventAttendance | transloco }}</qor-button
        >
      }
    }
    @if (canSetPurpose()) {
      <qor-button fill="outline" (click)="modalForms.openSetEventPurposeForm(shown)">{{
        'modules.events/set_purpose.actions.set_purpose.val' | transloco
      }}</qor-button>
    }
    @if (canDuplicate()) {
      <qor-button fill="outline" (click)="modalForms.duplicateEvent(shown)">{{
        'shared/actions.copy.val' | transloco
      }}</qor-button>
    }
    <ng-container *qorPermissioned="write">
      @if (shown.isWithoutPurpose) {
        <qor-button qorPermissionedButton (click)="modalForms.openUpdateEventForm(shown).subscribe()">{{
          'modules.events.pages/management_update_event.val' | transloco
        }}</qor-button>
      } @else if (updatePage(); as page) {
        <qor-button qorPermissionedButton tabindex="-1" [routerLink]="page | pageLink: shown.id">{{
          'modules.events.pages/management_update_event.val' | transloco
        }}</qor-button>
      }
      @if (shown.is_archived) {
        <qor-button qorPermissionedButton (click)="actions.unArchiveEvent(shown).subscribe()">{{
          'modules.events/actions.recover.val' | transloco
        }}</qor-button>
      } @else {
        <qor-button qorPermissionedButton color="danger" (click)="modalForms.openArchiveEventForm(shown)">{{
          'modules.events/actions.archive.val' | transloco
        }}</qor-button>
      }
      <qor-button qorPermissionedButton color="danger" (click)="delete(shown)">{{
        'shared/actions.delete.val' | transloco
      }}</qor-button>
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-2);
      padding: var(--qor-space-4);
    }

    span {
      margin-block-start: var(--qor-space-2);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }
  `,
})
export class EventDrawerActionsComponent {
  private readonly pagesRegister = inject(PagesRegisterService);
  private readonly linkResolver = inject(EventLinkResolver);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly drawers = inject(DrawersService);
  protected readonly modalForms = inject(EventModalFormsService);
  protected readonly actions = inject(ManagementEventActionsService);
  protected readonly activityLogs = inject(ActivityLogsOpenDialogService);

  readonly event = input.required<Event>();

  protected readonly pages = EVENTS_PAGES;
  protected readonly eventType = EVENT;
  protected readonly attendance = ATTENDANCE;
  protected readonly activityLog = ACTIVITY_LOG;
  /** Only club administration has these. */
  protected readonly detailPage = this.findPage(EVENTS_PAGES.managementEventDetail);
  protected readonly attendancePage = this.findPage(EVENTS_PAGES.managementEventAttendance);
  protected readonly updatePage = this.findPage(EVENTS_PAGES.managementEventUpdate);

  private readonly event$ = toObservable(this.event);
  protected readonly links = toSignal(
    this.event$.pipe(
      switchMap((event) =>
        combineLatest({
          detail: this.linkResolver.resolveEventDetailUrl(event),
          attendance: this.findAttendance(event),
        }),
      ),
    ),
  );
  protected readonly canSetPurpose = toSignal(
    this.event$.pipe(switchMap((event) => this.modalForms.canMemberSetEventPurpose(event))),
  );
  protected readonly canDuplicate = toSignal(
    this.event$.pipe(switchMap((event) => this.modalForms.canMemberDuplicateEvent(event))),
  );
  private readonly canAccessAttendance = computed(() =>
    this.permissions.canActiveMember({ object: this.event(), permission: 'access', relatedObjectType: ATTENDANCE }),
  );

  protected delete({ id, name, future_events_count }: Event): void {
    this.modalForms.openDeleteEventForm({ id, name, future_events_count }, () => this.drawers.closeDrawer());
  }

  private findPage(id: string) {
    return toSignal(this.pagesRegister.get(id).pipe(take(1)));
  }

  private findAttendance(event: Event) {
    return this.canAccessAttendance() ? this.linkResolver.resolveEventAttendanceUrl(event) : of(null);
  }
}
