import { Component, inject, input, output } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { MemberRepresentative } from '@features/members/records/member-representative';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { HintComponent } from '@kit/hint/hint.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { LinkComponent } from '@kit/link/link.component';

/** Representatives whom a new one resembles; one of them may be meant. */
@Component({
  selector: 'qor-similar-representatives',
  imports: [FancyDatePipe, HintComponent, IonItem, ItemListComponent, ItemTextComponent, LinkComponent, TranslocoPipe],
  template: `
    @if (representatives().length) {
      <qor-hint
        [text]="
          'modules.members/representatives.actions.similar_representatives_create.desc'
            | transloco: { duplicatesCount: representatives().length }
        "
      />
      <qor-item-list [inlineLines]="true">
        @for (representative of representatives(); track representative.id) {
          <ion-item>
            <div>
              @if (hasDrawer) {
                <qor-link [useClubColors]="true" (click)="openDrawer(representative)">{{
                  representative.full_name
                }}</qor-link>
              } @else {
                <strong>{{ representative.full_name }}</strong>
              }
              @if (representative.contact_email) {
                <small>({{ representative.contact_email }})</small>
              }
              @if (representative.deleted_at) {
                <qor-item-text size="subtitle"
                  >{{ 'modules.members/labels.deactivated_date.val' | transloco }}:
                  {{ representative.deleted_at | fancyDate: 'systemDateTime' }}</qor-item-text
                >
              }
              <qor-link
                class="assign"
                [useClubColors]="true"
                (click)="representativeIdSelected.emit(representative.id)"
                >{{ 'modules.members/representatives.actions.assign_this_representative.val' | transloco }}</qor-link
              >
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

    div {
      overflow-wrap: anywhere;
    }

    .assign {
      display: flex;
      min-height: var(--qor-touch-target);
    }
  `,
})
export class SimilarRepresentativesComponent {
  private readonly drawers = inject(DrawersService);

  readonly representatives = input<readonly MemberRepresentative[]>([]);
  readonly representativeIdSelected = output<number>();

  protected readonly hasDrawer = inject(DrawersRegisterService).isDrawerRegistered(REFERENCE_TYPE.memberRepresentative);

  protected openDrawer({ id }: MemberRepresentative): void {
    this.drawers.openDrawer(REFERENCE_TYPE.memberRepresentative, { itemId: id });
  }
}
