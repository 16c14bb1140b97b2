import { NgTemplateOutlet } from '@angular/common';
import { Component, type OnChanges, type SimpleChanges, computed, inject, signal, untracked } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DrawersService } from '@kit/drawers/drawers.service';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { MemberAvatarComponent } from '../avatars/member-avatar.component';
import type { Member } from '../records/member';
import { toListItems } from './to-list-items';
import { VersatileMembersListComponent } from './versatile-members-list.component';

@Component({
  selector: 'qor-touch-members-list',
  imports: [IonItem, ItemListComponent, ItemTextComponent, MemberAvatarComponent, NgTemplateOutlet, TranslocoPipe],
  template: `
    @if (items().length && memberExtractorFn) {
      <qor-item-list [heading]="header" [inlineLines]="true">
        @for (item of shownItems(); track item.model) {
          @if (memberExtractorFn(item.model); as member) {
            <ion-item [button]="true" [detail]="false" (click)="openDrawer(member)">
              <qor-member-avatar slot="start" [member]="member" />
              <div class="texts">
                <qor-item-text>{{ member.full_name }}</qor-item-text>
                @if (descriptionTpl) {
                  <ng-container
                    [ngTemplateOutlet]="descriptionTpl"
                    [ngTemplateOutletContext]="{ $implicit: item.model }"
                  />
                }
              </div>
              @if (slotEndTpl) {
                <div slot="end">
                  <ng-container [ngTemplateOutlet]="slotEndTpl" [ngTemplateOutletContext]="{ $implicit: item.model }" />
                </div>
              }
            </ion-item>
          }
        }
        @if (hiddenCount(); as count) {
          <ion-item [button]="true" [detail]="false" (click)="toggleList()">
            <span class="toggle">{{
              isListExpanded()
                ? ('shared/actions.show_less.val' | transloco)
                : ('shared/actions.show_additional.val' | transloco) + ' (' + count + ')'
            }}</span>
          </ion-item>
        }
      </qor-item-list>
    }
  `,
  styles: `
    qor-member-avatar {
      margin-inline-end: var(--qor-space-3);
    }

    .texts {
      margin-block: var(--qor-space-2);
    }

    .toggle {
      margin-inline: auto;
      color: var(--theme-color-secondary-text);
    }
  `,
})
export class MembersListComponent<Model = unknown> extends VersatileMembersListComponent<Model> implements OnChanges {
  private readonly drawers = inject(DrawersService);
  private readonly loader = signal(this.dataLoader);

  private readonly models = keepLoaded({
    params: () => this.loader() ?? undefined,
    load: (_request, load) => load(),
    standsAlone: true,
  });

  protected readonly isListExpanded = signal(false);
  /** A list that was opened up stays so: nothing of a new one is hidden. */
  protected readonly items = computed(() =>
    toListItems(
      this.models.value() ?? [],
      untracked(this.isListExpanded) ? () => true : (this.isInitiallyVisibleFn ?? undefined),
    ),
  );
  protected readonly hiddenCount = computed(() => this.items().filter((item) => !item.isInitiallyVisible).length);
  protected readonly shownItems = computed(() =>
    this.isListExpanded() ? this.items() : this.items().filter((item) => item.isInitiallyVisible),
  );

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    this.loader.set(this.dataLoader);
  }

  protected toggleList(): void {
    this.isListExpanded.update((isExpanded) => !isExpanded);
  }

  protected openDrawer({ id }: Member): void {
    this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId: id });
  }
}
