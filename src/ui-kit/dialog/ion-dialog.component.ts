import { AsyncPipe } from '@angular/common';
import {
  type ComponentRef,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  Input,
  type OnInit,
  computed,
  effect,
  inject,
  signal,
} from '@angular/core';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { type ReplaySubject, take } from 'rxjs';
import { hasStandaloneComponent } from '@core/lib/has-standalone-component';
import { isIos } from '@core/lib/is-ios';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import {
  type DialogContentHandle,
  type DialogOptions,
  type DialogPrimaryButton,
  type DialogRef,
  ICON_SUBMIT_BUTTON,
  MODAL_CONTENT_ELEMENT_REF,
} from '@core/platform/dialog.service';
import { CloseDialogIconComponent } from '@kit/close-dialog-icon/close-dialog-icon.component';
import { DialogIconComponent } from '@kit/dialog-icon/dialog-icon.component';
import { IonDialogContentDirective } from './ion-dialog-content.directive';

/** In letters. Longer ones are written smaller, or they would take three lines on a narrow phone. */
const LONG_TITLE = 28;

/** The frame of every dialog: a header in the club's colour over the body that the caller has chosen. */
@Component({
  selector: 'qor-ion-dialog',
  imports: [
    AsyncPipe,
    CloseDialogIconComponent,
    DialogIconComponent,
    IonButtons,
    IonContent,
    IonDialogContentDirective,
    IonHeader,
    IonTitle,
    IonToolbar,
  ],
  template: `
    <ion-header>
      <ion-toolbar color="primary">
        @if (options.isClosable) {
          <ion-buttons slot="start"><qor-close-dialog-icon (click)="close()" /></ion-buttons>
        }
        @if (title(); as title) {
          <ion-title [class.long]="title.length > LONG_TITLE">
            <h1>{{ title }}</h1>
          </ion-title>
        }
        @if (options.primaryButton; as button) {
          <ion-buttons slot="end">
            <qor-dialog-icon
              [icon]="button.icon === submitIcon ? platformSubmitIcon : button.icon"
              [label]="button.text$ | async"
              [isLoading]="(button.isLoading$ | async) === true"
              (click)="handleDialogHeaderButtonClick(button.action)"
            />
          </ion-buttons>
        }
      </ion-toolbar>
    </ion-header>
    @if (options.componentData; as data) {
      <ion-content color="light">
        <ng-container
          [qorIonDialogContent]="isStandalone(data) ? data.standaloneComponent : data.component"
          [qorIonDialogContentModule]="isStandalone(data) ? undefined : data.module"
          [qorIonDialogContentParams]="options.componentParams"
          [qorIonDialogContentInjector]="bodyInjector"
          (ionComponentRef)="ionComponentRef.next($event)"
        />
      </ion-content>
    }
  `,
  styles: `
    /* What the toolkit adds below the body of some dialogs, to keep it clear of a home bar. Bars that stay in sight cover it. */
    ion-content {
      --dialog-end: var(--internal-content-safe-area-padding-bottom, 0px);
    }

    /* A whole sentence needs all the room between the two buttons. */
    ion-title {
      padding-inline: var(--qor-space-1);

      &.ios {
        padding-inline: calc(var(--qor-space-4) * 3 + var(--qor-space-1));
      }

      &.long > h1 {
        font-size: 0.88em;
        -webkit-line-clamp: 4;
      }
    }
  `,
  host: { '(keydown.shift.tab)': 'skipHiddenButtons()' },
})
export class IonDialogComponent implements OnInit {
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly callerTitle = signal<string | null>(null);
  private readonly bodyTitle = signal<string | null>(null);

  @Input({ required: true }) options!: DialogOptions;
  /** Receives the body once it stands. */
  @Input({ required: true }) ionComponentRef!: ReplaySubject<ComponentRef<unknown>>;
  @Input({ required: true }) close!: DialogRef['close'];

  protected readonly title = computed(() => this.bodyTitle() || this.callerTitle());
  protected readonly isStandalone = hasStandaloneComponent;
  protected readonly LONG_TITLE = LONG_TITLE;
  protected readonly submitIcon = ICON_SUBMIT_BUTTON;
  protected readonly platformSubmitIcon = isIos() ? 'app-action-apply-ios' : 'app-action-apply-android';
  protected bodyInjector!: Injector;

  constructor() {
    // The toolkit's dialog element lies in its shadow, where it can't refer to the title.
    effect(() => {
      const dialog = this.host.closest('ion-modal')?.shadowRoot?.querySelector('[role=dialog]');
      dialog?.setAttribute('aria-label', this.title() ?? '');
    });
  }

  ngOnInit(): void {
    const { title$, componentData } = this.options;
    title$?.pipe(takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe((title) => this.callerTitle.set(title));
    const handle: DialogContentHandle = {
      contentElementRef: this.host,
      close: () => this.close(),
      setTitle: (title) => this.bodyTitle.set(title),
    };
    this.bodyInjector = Injector.create({
      providers: [{ provide: MODAL_CONTENT_ELEMENT_REF, useValue: handle }],
      parent: componentData?.parentInjector ?? this.injector,
    });
    this.destroyRef.onDestroy(() => this.ionComponentRef.complete());
  }

  /**
   * On the way back from the first button the toolkit gives the focus to the last one. That may be one that it has
   * hidden in a form to submit it, where the way would end.
   */
  protected skipHiddenButtons(): void {
    const buttons = this.host.querySelectorAll<HTMLElement>('form > button[style*="display: none"]');
    for (const button of buttons) button.tabIndex = -1;
  }

  protected handleDialogHeaderButtonClick(action: DialogPrimaryButton['action']): void {
    if (!action) return this.close();
    this.ionComponentRef
      .pipe(take(1), takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe(({ instance }) => action(instance));
  }
}
