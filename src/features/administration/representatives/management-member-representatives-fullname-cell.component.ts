import { Component, computed, inject, input } from '@angular/core';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { MemberRepresentativeStatusIconComponent } from '@features/members/badges/member-representative-status-icon.component';
import { MemberRepresentative } from '@features/members/records/member-representative';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { LinkComponent } from '@kit/link/link.component';
import { rowText } from '../row-text';
import type { ManagementMemberRepresentativesExtraData } from './management-member-representatives-extra-data';

/** A representative's name, and whether they can sign in. */
@Component({
  selector: 'qor-management-member-representatives-fullname-cell',
  imports: [LinkComponent, MemberRepresentativeStatusIconComponent],
  template: `
    <qor-member-representative-status-icon [statusData]="representative()" />
    @if (hasDrawer) {
      <qor-link [isTextWrapEnabled]="true" [useClubColors]="true" (click)="openDrawer()">{{ name() }}</qor-link>
    } @else {
      <span>{{ name() }}</span>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-2);
      vertical-align: top;
    }
  `,
})
export class ManagementMemberRepresentativesFullnameCellComponent {
  private readonly drawers = inject(DrawersService);

  readonly row = input.required<DynamicDataViewDataItem<ManagementMemberRepresentativesExtraData>>();

  protected readonly hasDrawer = inject(DrawersRegisterService).isDrawerRegistered(REFERENCE_TYPE.memberRepresentative);
  protected readonly name = computed(() => rowText(this.row(), 'full_name'));
  protected readonly representative = computed(() => {
    const { id, extra_data } = this.row();
    return new MemberRepresentative({ ...extra_data, id, full_name: this.name() });
  });

  protected openDrawer(): void {
    this.drawers.openDrawer(REFERENCE_TYPE.memberRepresentative, { itemId: this.row().id });
  }
}
