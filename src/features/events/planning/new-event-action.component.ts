import { Component, inject, output } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

/** "New event", for whoever may plan events. What a tap opens is up to the page. */
@Component({
  selector: 'qor-new-event-action',
  imports: [DynamicActionListComponent],
  template: `<qor-dynamic-action-list [items]="items" />`,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class NewEventActionComponent {
  readonly newEvent = output();

  protected readonly items: readonly DynamicActionListItem[] = [
    {
      type: 'dialog',
      label$: inject(TranslocoService).selectTranslate('modules.events/actions.create.val'),
      icon: { name: 'add-small', color: 'secondary' },
      isAvailable$: inject(GlobalPermissionsService).canActiveMember$({
        objectReferenceType: REFERENCE_TYPE.event,
        policyType: 'create',
      }),
      action: () => this.newEvent.emit(),
    },
  ];
}
