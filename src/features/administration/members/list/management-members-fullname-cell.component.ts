import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { fillPathParams } from '@core/lib/fill-path-params';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { DeletedMemberPillComponent } from '@features/members/badges/deleted-member-pill.component';
import { Member } from '@features/members/records/member';
import { AtomDirective } from '@kit/atom/atom.directive';
import { LinkComponent } from '@kit/link/link.component';
import { rowText } from '../../row-text';
import type { ManagementMembersExtraData } from './management-members-extra-data';

/** A member's name, which leads to the details, and how far they have come with their access. */
@Component({
  selector: 'qor-management-members-fullname-cell',
  imports: [AtomDirective, DeletedMemberPillComponent, LinkComponent, RouterLink, TranslocoPipe],
  template: `
    @if (link(); as link) {
      <qor-link [isTextWrapEnabled]="true" [routerLink]="link" [useClubColors]="true">{{ name() }}</qor-link>
    } @else {
      {{ name() }}
    }
    @if (member().isDeleted) {
      <qor-deleted-member-pill [member]="member()" />
    } @else if (member().accessStateIcon; as state) {
      <small [qorAtom]="state.color">{{ state.tooltip | transloco }}</small>
    }
  `,
  styles: `
    /* Shares its line with the marks of a problem. */
    :host {
      display: inline-block;
      vertical-align: top;
    }

    qor-deleted-member-pill {
      margin-inline-start: var(--qor-space-1);
    }

    small {
      display: flex;
      align-items: baseline;
      gap: var(--qor-space-1);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      font-weight: 400;

      /* The dot is read as a colour, the words by everybody. */
      &::before {
        flex: none;
        width: 0.5em;
        height: 0.5em;
        border-radius: 50%;
        background: var(--atom-color);
        content: '';
      }
    }
  `,
})
export class ManagementMembersFullnameCellComponent {
  private readonly detailPage = inject(PagesRegisterService).getRawPage(MEMBERS_PAGE_IDS.managementMemberDetail);

  readonly row = input.required<DynamicDataViewDataItem<ManagementMembersExtraData>>();

  protected readonly name = computed(() => rowText(this.row(), 'full_name'));
  protected readonly member = computed(() => {
    const { id, properties, extra_data } = this.row();
    return new Member({ ...extra_data, id, deleted_at: properties['deleted_at']?.value });
  });
  protected readonly link = computed(() =>
    this.detailPage ? fillPathParams(this.detailPage.absolutePath, this.row().id) : null,
  );
}
