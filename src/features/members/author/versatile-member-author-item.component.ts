import { Component, Injector, Input, inject } from '@angular/core';
import type { BoardAuthor } from '@core/values/board-author';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DrawersService } from '@kit/drawers/drawers.service';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the author line has in common. */
@Component({ selector: 'qor-versatile-member-author-item', template: '' })
export abstract class VersatileMemberAuthorItemComponent extends BaseVersatileComponent {
  private readonly elementInjector = inject(Injector);

  @Input() author?: BoardAuthor | null;
  @Input() hasPadding = true;
  @Input() showAge?: boolean;
  @Input() isMemberDrawerDisabled?: boolean;

  get canOpenMemberDrawer(): boolean {
    return !!this.author?.member_id && !this.isMemberDrawerDisabled;
  }

  openMemberDrawer(): void {
    if (!this.canOpenMemberDrawer) return;
    const drawers = this.elementInjector.get(DrawersService);
    drawers.openDrawer(REFERENCE_TYPE.member, { itemId: this.author?.member_id });
  }
}
