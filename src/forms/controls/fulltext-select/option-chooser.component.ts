import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, viewChild } from '@angular/core';
import { type InfiniteScrollCustomEvent, type SearchbarCustomEvent } from '@ionic/angular';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { IonItem } from '@ionic/angular/ion-item';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { Subject, filter, map, switchMap, take } from 'rxjs';
import { isIos } from '@core/lib/is-ios';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { labelClearingOption } from '@forms/controls/select/label-clearing-option';
import { CloseDialogIconComponent } from '@kit/close-dialog-icon/close-dialog-icon.component';
import { IconComponent } from '@kit/icon/icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { IsEmptyPipe } from '@kit/pipes/is-empty.pipe';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import { IonSearchbar } from '@kit/toolkit-fields/ion-searchbar.component';
import type { BaseVersatileFulltextSelectControl } from './base-versatile-fulltext-select-control.component';
import { IncludesValuePipe } from './includes-value.pipe';
import { messageOfEmptyList } from './message-of-empty-list';

/** The page on which the options of a full-text select are searched and chosen. */
@Component({
  selector: 'qor-option-chooser',
  imports: [
    AsyncPipe,
    CloseDialogIconComponent,
    IconComponent,
    IncludesValuePipe,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    IonItem,
    IonSearchbar,
    IonTitle,
    IonToolbar,
    IsEmptyPipe,
    ItemListComponent,
    ItemTextComponent,
    NgTemplateOutlet,
    SkeletonComponent,
    SpinnerComponent,
    TranslocoPipe,
  ],
  template: `
    @let select = control();
    @let value = select.value$ | async;
    @let searchText = select.searchText$ | async;
    @let isLoaded = select.isInitialLoadingCompleted$ | async;
    @let isAnyOptionVisible = select.isAnyOptionVisible$ | async;
    @let hasAnswer = isLoaded && !select.hasLoadingFailed() && select.answeredText() === searchText;
    @let hasFoundNothing = hasAnswer && !(select.availableOptions$ | async)?.length;

    <ion-header>
      <ion-toolbar color="primary">
        @if (select.mode === 'multiple') {
          <ion-title>
            <h1>{{ 'shared.forms/labels.select_multiple_options.val' | transloco }}</h1>
          </ion-title>
          <ion-buttons slot="end">
            <ion-button shape="round" (click)="select.closeSelect()">{{
              'shared/actions.ok.val' | transloco
            }}</ion-button>
          </ion-buttons>
        } @else {
          <ion-buttons slot="start"><qor-close-dialog-icon (click)="select.closeSelect()" /></ion-buttons>
          <ion-title>
            <h1>{{ 'shared/labels.choose_variant.val' | transloco }}</h1>
          </ion-title>
        }
      </ion-toolbar>
      <ion-toolbar>
        <ion-searchbar
          [animated]="true"
          [debounce]="0"
          [placeholder]="'shared/labels.search.val' | transloco"
          (ionInput)="handleUserSearchChange($event)"
        />
        @if (searchText && (select.isLoading$ | async)) {
          <qor-spinner slot="end" />
        }
      </ion-toolbar>
    </ion-header>

    <ion-content>
      <qor-item-list [inlineLines]="true" [inset]="false">
        @if (isAnyOptionVisible) {
          @if (select.allowClear && !(value | isEmpty)) {
            <ion-item button="true" detail="false" (click)="select.handleModelChange(select.CLEAR_VALUE)">
              <qor-item-text>{{ clearingLabel() }}</qor-item-text>
            </ion-item>
          }
          @for (option of select.allVisibleOptions$ | async; track control().getValueIdentifier(option.value)) {
            @let isSelected = value | includesValue: option.value : select.getValueIdentifier;
            <ion-item
              button="true"
              detail="false"
              [disabled]="select.isDisabledOption(option)"
              (click)="select.onUserSelectOption(option.value)"
            >
              @if (select.customOptionTemplate$ | async; as template) {
                <ng-container
                  *ngTemplateOutlet="
                    template;
                    context: {
                      $implicit: option,
                      isSelected: select.SHOULD_PROPAGATE_SELECTED_OPTION_FLAG ? isSelected : undefined,
                    }
                  "
                />
              } @else {
                <qor-item-text [class.selected]="isSelected">{{ option.label }}</qor-item-text>
                @if (select.showValueInLabel$ | async) {
                  <strong slot="end">&nbsp;({{ select.getValueIdentifier(option.value) }})</strong>
                }
              }
              @if (isSelected) {
                <qor-icon
                  slot="end"
                  role="img"
                  width="16px"
                  [attr.aria-label]="'shared.forms/labels.selected.val' | transloco"
                  [icon]="isIos ? 'app-action-apply-ios' : 'app-action-apply-android'"
                />
              }
            </ion-item>
          }
          @if (select.allPaginatedDataLoaded()) {
            <ion-item [disabled]="true">
              <qor-item-text>{{ 'shared/hints.all_data_has_been_loaded.val' | transloco }}</qor-item-text>
            </ion-item>
          }
        }
        @if (hasFoundNothing && (searchText || !isAnyOptionVisible)) {
          <ion-item class="message">
            <qor-item-text>{{ emptyMessage(searchText) }}</qor-item-text>
          </ion-item>
        }
      </qor-item-list>

      @if (select.hasLoadingFailed()) {
        <div class="failure" role="status">
          <span>{{ 'shared/labels.failure.title' | transloco }}</span>
          <ion-button fill="clear" (click)="select.userScrolledToBottom$.next()">
            {{ 'shared/actions.try_again.val' | transloco }}
          </ion-button>
        </div>
      }
      @if (!isLoaded) {
        @for (row of skeletons; track row) {
          <qor-skeleton variant="paragraph" />
        }
      }
      <ion-infinite-scroll
        [disabled]="select.allPaginatedDataLoaded() || select.hasLoadingFailed()"
        (ionInfinite)="onIonInfinite($event)"
      >
        <ion-infinite-scroll-content />
      </ion-infinite-scroll>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-searchbar:is(.ios, .md) {
      --background: var(--theme-soft);
      --border-radius: var(--qor-radius-m);
      --box-shadow: none;

      padding-block: var(--qor-space-2);

      ::ng-deep .searchbar-input {
        padding-inline: 3rem 2.5rem;
      }
    }

    ion-toolbar:not(.ion-color) {
      --background: var(--ion-background-color);
    }

    ion-toolbar qor-spinner {
      margin-inline-end: var(--qor-space-3);
    }

    ion-item {
      --min-height: 52px;
    }

    .selected {
      font-weight: 650;
    }

    ion-item qor-icon {
      margin-inline: var(--qor-space-3) 0;
      color: var(--theme-color-secondary-text);
    }

    .message {
      color: var(--theme-color-medium-text);
      text-align: center;
    }

    .message qor-item-text {
      width: 100%;
      padding-block: var(--qor-space-5);
    }

    .failure {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: var(--qor-space-2);
      padding: var(--qor-space-4);
    }
  `,
})
export class OptionChooserComponent {
  private readonly transloco = inject(TranslocoService);
  private readonly searchbar = viewChild.required(IonSearchbar);
  private readonly reachedEnds$ = new Subject<InfiniteScrollCustomEvent>();

  readonly control = input.required<BaseVersatileFulltextSelectControl>();

  protected readonly isIos = isIos();
  protected readonly skeletons = [1, 2, 3, 4, 5, 6];

  constructor() {
    this.reachedEnds$
      .pipe(
        switchMap((event) =>
          this.control().isLoading$.pipe(
            filter((isLoading) => !isLoading),
            take(1),
            map(() => event),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ target }) => void target.complete());
  }

  focusSearch(): void {
    void this.searchbar().setFocus();
  }

  protected handleUserSearchChange({ detail: { value } }: SearchbarCustomEvent): void {
    this.control().userSearch$.next(value || null);
  }

  /** The toolkit's mark of loading stays until the event is completed. */
  protected onIonInfinite(event: InfiniteScrollCustomEvent): void {
    this.control().userScrolledToBottom$.next();
    this.reachedEnds$.next(event);
  }

  protected clearingLabel(): string {
    return labelClearingOption(this.control().clearSelectedValueLabel, this.transloco);
  }

  protected emptyMessage(searchText: string | null | undefined): string {
    return messageOfEmptyList(this.control(), searchText, (...text) => this.transloco.translate(...text));
  }
}
