import { Injectable, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import type { Observable } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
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
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly navigation = inject(NavController);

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
        run: () => this.modalForms.openDeleteEventForm(event, this.wayOut(), presentingElement),
      },
    ];
    return items.filter((item) => !!item);
  }

  /** Back in the same tab, which would go on leading to what is gone. Whoever has left the page meanwhile isn't called back. */
  private wayOut(): () => void {
    const path = () => this.router.url.split(/[?#]/, 1)[0];
    const deletedPath = path();
    const teamId = this.route.snapshot.paramMap.get('teamId');
    const page = this.pages.getRawPage(teamId ? TEAMS_PAGES.generalTeamDashboard : EVENTS_PAGES.generalEventsIndex);
    return () => {
      if (!page || path() !== deletedPath) return;
      void this.navigation.navigateBack(fillPathParams(page.absolutePath, teamId), { replaceUrl: true });
    };
  }
}
