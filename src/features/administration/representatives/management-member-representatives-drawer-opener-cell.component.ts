import { Component, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { ClickableIconComponent } from '@kit/clickable-icon/clickable-icon.component';
import { DrawersService } from '@kit/drawers/drawers.service';

/** Opens the sheet of a representative, where there is one. */
@Component({
  selector: 'qor-management-member-representatives-drawer-opener-cell',
  imports: [ClickableIconComponent, TranslocoPipe],
  template: `
    <qor-clickable-icon
      icon="view-circle-1"
      [aria-label]="'shared/actions.quick_preview.val' | transloco"
      (click)="openDrawer()"
    />
  `,
})
export class ManagementMemberRepresentativesDrawerOpenerCellComponent {
  private readonly drawers = inject(DrawersService);

  readonly row = input.required<DynamicDataViewDataItem>();

  protected openDrawer(): void {
    this.drawers.openDrawer(REFERENCE_TYPE.memberRepresentative, { itemId: this.row().id });
  }
}
