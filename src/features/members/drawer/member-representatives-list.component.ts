import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { of } from 'rxjs';
import { LocationService } from '@core/platform/location.service';
import { type ActionMenuItem, ActionMenuService } from '@kit/action-sheet/action-menu.service';
import type { DynamicActionItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import type { Member } from '../records/member';
import type { MemberRepresentative } from '../records/member-representative';

/** Who acts for a member; a tap offers the ways to reach them. */
@Component({
  selector: 'qor-member-representatives-list',
  imports: [DynamicActionListComponent, TranslocoPipe],
  template: `
    @if (items().length) {
      <qor-dynamic-action-list [heading]="'shared/labels.representatives.val' | transloco" [items]="items()" />
    }
  `,
})
export class MemberRepresentativesListComponent {
  private readonly menus = inject(ActionMenuService);
  private readonly location = inject(LocationService);

  readonly member = input<Member | null>();

  protected readonly items = computed(() =>
    (this.member()?.representatives ?? []).map((representative): DynamicActionItem => ({
      type: 'dialog',
      label$: of(representative.full_name ?? ''),
      action: () => this.openRepresentativeActionSheet(representative),
    })),
  );

  private openRepresentativeActionSheet(representative: MemberRepresentative): void {
    this.menus.open(representative.full_name ?? '', this.waysToReach(representative)).subscribe();
  }

  private waysToReach({ phone_number: phone, contact_email: email }: MemberRepresentative): ActionMenuItem[] {
    const ways: ActionMenuItem[] = [];
    if (phone) {
      ways.push(
        { title: 'shared/actions.call.val', run: () => this.location.callNumber(phone) },
        { title: 'shared/actions.sms.val', run: () => this.location.sendSms(phone) },
      );
    }
    if (email) ways.push({ title: 'shared/actions.email.val', run: () => this.location.sendMail(email) });
    if (ways.length) return ways;
    return [{ title: 'modules.members/representatives.hints.no_contacts.val', run: () => undefined }];
  }
}
