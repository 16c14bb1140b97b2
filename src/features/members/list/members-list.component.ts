import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  DestroyRef,
  ErrorHandler,
  type OnChanges,
  type SimpleChanges,
  computed,
  inject,
  signal,
} from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, type Observable, Subject, catchError, defer, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DrawersService } from '@kit/drawers/drawers.service';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { MemberAvatarComponent } from '../avatars/member-avatar.component';
import type { Member } from '../records/member';
import { type MembersListItem, toListItems } from './to-list-items';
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
  private readonly errorHandler = inject(ErrorHandler);
  private readonly loaders$ = new Subject<(() => Observable<readonly Model[]>) | null | undefined>();

  protected readonly items = signal<readonly MembersListItem<Model>[]>([]);
  protected readonly isListExpanded = signal(false);
  protected readonly hiddenCount = computed(() => this.items().filter((item) => !item.isInitiallyVisible).length);
  protected readonly shownItems = computed(() =>
    this.isListExpanded() ? this.items() : this.items().filter((item) => item.isInitiallyVisible),
  );

  constructor() {
    super();
    this.loaders$
      .pipe(
        switchMap((load) =>
          load
            ? defer(load).pipe(
                catchError((error: unknown) => {
                  this.errorHandler.handleError(error);
                  return EMPTY;
                }),
              )
            : EMPTY,
        ),
        takeUntilDestroyed({ destroyRef: inject(DestroyRef) }),
      )
      .subscribe((models) => this.show(models));
  }

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    if ('dataLoader' in changes) this.loaders$.next(this.dataLoader);
  }

  protected toggleList(): void {
    this.isListExpanded.update((isExpanded) => !isExpanded);
  }

  protected openDrawer({ id }: Member): void {
    this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId: id });
  }

  /** A list that was opened up stays so: nothing of a new one is hidden. */
  private show(models: readonly Model[]): void {
    const isShown = this.isListExpanded() ? () => true : (this.isInitiallyVisibleFn ?? undefined);
    this.items.set(toListItems(models, isShown));
  }
}
