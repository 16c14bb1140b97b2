import { Component, computed, inject, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import type { Member } from '@features/members/records/member';
import type { MemberRepresentative } from '@features/members/records/member-representative';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { LinkComponent } from '@kit/link/link.component';

/** Somebody whom a new person resembles. A `small` inside stands beside the name, the rest below. */
@Component({
  selector: 'qor-similar-person',
  imports: [FancyDatePipe, IonItem, ItemTextComponent, LinkComponent, TranslocoPipe],
  template: `
    <ion-item>
      <div>
        @if (hasDrawer()) {
          <qor-link [useClubColors]="true" (click)="openDrawer()">{{ person().full_name }}</qor-link>
        } @else {
          <strong>{{ person().full_name }}</strong>
        }
        <ng-content select="small" />
        @if (person().deleted_at; as deactivated) {
          <qor-item-text size="subtitle"
            >{{ 'modules.members/labels.deactivated_date.val' | transloco }}:
            {{ deactivated | fancyDate: 'systemDateTime' }}</qor-item-text
          >
        }
        <ng-content />
      </div>
    </ion-item>
  `,
  styles: `
    div {
      overflow-wrap: anywhere;
    }

    qor-link,
    strong {
      margin-inline-end: var(--qor-space-2);
    }
  `,
})
export class SimilarPersonComponent {
  private readonly drawers = inject(DrawersService);
  private readonly drawersRegister = inject(DrawersRegisterService);

  readonly person = input.required<Member | MemberRepresentative>();
  protected readonly hasDrawer = computed(() => this.drawersRegister.isDrawerRegistered(this.person().REFERENCE_TYPE));

  protected openDrawer(): void {
    const { REFERENCE_TYPE: key, id } = this.person();
    this.drawers.openDrawer(key, { itemId: id });
  }
}
