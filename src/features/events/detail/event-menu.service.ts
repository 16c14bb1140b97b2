import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ShareService } from '@core/platform/share.service';
import { type ActionMenuItem, ActionMenuService } from '@kit/action-sheet/action-menu.service';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { EventModalFormsService } from '../planning/event-modal-forms.service';
import { ManagementEventActionsService } from '../planning/management-event-actions.service';
import type { Event } from '../records/event';

/** What can be done with an event from its page. */
@Injectable()
export class EventMenuService {
  private readonly menus = inject(ActionMenuService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly modalForms = inject(EventModalFormsService);
  private readonly managementActions = inject(ManagementEventActionsService);
  private readonly shares = inject(ShareService);

  open(event: Event, presentingElement?: HTMLElement): Observable<void> {
    return this.menus.open(event.name, this.itemsOf(event, presentingElement), 'shared/actions.back.val');
  }

  private itemsOf(event: Event, presentingElement?: HTMLElement): ActionMenuItem[] {
    const { link, name } = event;
    const canWrite = this.permissions.canActiveMember({ object: event, permission: 'write' });
    const items: (ActionMenuItem | '' | false | null | undefined)[] = [
      link && {
        title: 'shared/actions.share.val',
        run: () => this.shares.share({ title: name, url: link }).subscribe(),
      },
      canWrite &&
        !event.hasPurpose && {
          title: 'shared/actions.update.val',
          run: () => this.modalForms.openUpdateEventForm(event, presentingElement).subscribe(),
        },
      canWrite &&
        (event.is_archived
          ? {
              title: 'modules.events/actions.recover.val',
              run: () => this.managementActions.unArchiveEvent(event).subscribe(),
            }
          : {
              title: 'modules.events/actions.archive.val',
              run: () => this.modalForms.openArchiveEventForm(event, undefined, presentingElement),
            }),
      canWrite && {
        title: 'shared/actions.delete.val',
        isDanger: true,
        run: () => this.modalForms.openDeleteEventForm(event, undefined, presentingElement),
      },
    ];
    return items.filter((item) => !!item);
  }
}
