import { Component, inject, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { BirthDataPipe } from '@features/members/birthdays/birth-data.pipe';
import type { Member } from '@features/members/records/member';
import { DrawersService } from '@kit/drawers/drawers.service';
import { HintComponent } from '@kit/hint/hint.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { LinkComponent } from '@kit/link/link.component';

/** Members whom a new one resembles. */
@Component({
  selector: 'qor-similar-members',
  imports: [
    BirthDataPipe,
    FancyDatePipe,
    HintComponent,
    IonItem,
    ItemListComponent,
    ItemTextComponent,
    LinkComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-hint
      [text]="
        'modules.members/labels.duplicit_members_count_variable.val' | transloco: { duplicatesCount: members().length }
      "
    />
    @if (members().length) {
      <qor-item-list [inlineLines]="true">
        @for (member of members(); track member.id) {
          <ion-item>
            <div>
              <qor-link [useClubColors]="true" (click)="openDrawer(member)">{{ member.full_name }}</qor-link>
              <small>{{ member | birthData }}</small>
              @if (member.deleted_at) {
                <qor-item-text size="subtitle"
                  >{{ 'modules.members/labels.deactivated_date.val' | transloco }}:
                  {{ member.deleted_at | fancyDate: 'systemDateTime' }}</qor-item-text
                >
              }
            </div>
          </ion-item>
        }
      </qor-item-list>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-3);
    }

    qor-hint {
      font-weight: 600;
    }

    small {
      margin-inline-start: var(--qor-space-2);
    }
  `,
})
export class SimilarMembersComponent {
  private readonly drawers = inject(DrawersService);

  readonly members = input<readonly Member[]>([]);

  protected openDrawer({ id }: Member): void {
    this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId: id });
  }
}
