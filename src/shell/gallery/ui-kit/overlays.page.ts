/*
 * Opens overlays through the platform services: dialogs, questions, toasts, a sheet, a dropdown
 * and sharing. The two small components at the top are the contents of the dialogs and the sheet,
 * handed to the services as classes and not exported. A click builds a configuration, passes it to
 * a service and, except for the toasts and the dropdown, subscribes to what comes back. Answers to
 * the questions and choices from the dropdown end in one shared signal, which is drawn under the
 * questions.
 */
import { Component, Input, inject, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { defer, of } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { DialogService, ICON_SUBMIT_BUTTON, MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { DrawerService } from '@core/platform/drawer.service';
import { ShareService } from '@core/platform/share.service';
import { ToastService } from '@core/platform/toast.service';
import { ButtonComponent } from '@kit/button/button.component';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/**
 * Serves as the body of both dialogs and controls its surroundings from inside: one button renames
 * the dialog that holds it, the other closes it.
 */
@Component({
  selector: 'qor-gallery-dialog-body',
  imports: [ButtonComponent],
  template: `
    <p>{{ text }}</p>
    <qor-button (click)="dialog.setTitle('Another title')">Change the title</qor-button>
    <qor-button fill="link" (click)="dialog.close()">Close</qor-button>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-3);
      padding: var(--qor-space-4);
    }
  `,
})
class DialogBodyComponent {
  /**
   * The handle to the dialog around this body. The template uses it directly, so it can be
   * protected but not private.
   */
  protected readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF);

  /**
   * Both dialogs fill this through componentParams under the key `text`, so renaming the input
   * means changing those keys as well.
   */
  @Input() text = '';
}

@Component({
  selector: 'qor-gallery-drawer-body',
  template: `
    <h2>Ann Hartley</h2>
    <p>Under-sevens, goalkeeper</p>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-5) var(--qor-space-4);
    }

    h2 {
      margin-top: 0;
    }
  `,
})
class DrawerBodyComponent {}

@Component({
  selector: 'qor-gallery-overlays',
  imports: [ButtonComponent, ClickDropdownDirective, GalleryExampleComponent],
  template: `
    <qor-gallery-example heading="Dialogs">
      <qor-button (click)="openDialog()">Open a dialog</qor-button>
      <qor-button fill="outline" (click)="openGuardedDialog()">Open one that asks before it closes</qor-button>
    </qor-gallery-example>

    <qor-gallery-example heading="Questions">
      <qor-button (click)="confirm()">Confirm</qor-button>
      <qor-button fill="outline" (click)="confirmOrDecline()">Confirm or decline</qor-button>
      <p role="status">{{ answer() }}</p>
    </qor-gallery-example>

    <qor-gallery-example heading="Toasts">
      <qor-button color="success" (click)="toasts.success('Saved')">Success</qor-button>
      <qor-button color="danger" (click)="toasts.error('Not saved', 'There is no connection at the moment.')"
        >Error</qor-button
      >
      <qor-button fill="outline" (click)="toasts.warning('Nearly full', 'Two places are left.')">Warning</qor-button>
    </qor-gallery-example>

    <qor-gallery-example heading="Sheets, choices, sharing">
      <qor-button (click)="openDrawer()">Open a sheet</qor-button>
      <qor-button fill="outline" [qorClickDropdown]="choices" qorDropdownTitle="Attendance">Open a dropdown</qor-button>
      <qor-button fill="link" (click)="share.share({ url: 'https://example.org' }).subscribe()"
        >Share a link</qor-button
      >
    </qor-gallery-example>
  `,
  styles: `
    qor-button {
      margin-bottom: var(--qor-space-2);
    }
  `,
})
export class OverlaysPage {
  private readonly dialogs = inject(DialogService);
  private readonly confirmations = inject(ConfirmService);
  private readonly drawers = inject(DrawerService);
  /**
   * Needed for the dialog's submit button, which takes its text as an observable. The confirm
   * service is given bare translation keys instead.
   */
  private readonly transloco = inject(TranslocoService);

  /**
   * Protected, unlike the services above, because the template calls it directly; the same holds
   * for `share`.
   */
  protected readonly toasts = inject(ToastService);
  protected readonly share = inject(ShareService);
  /**
   * Written by both kinds of question and by the dropdown, so it shows whichever answer came last.
   */
  protected readonly answer = signal('No answer yet');

  /**
   * The actions are arrow functions, so `this` is still the page when the dropdown calls them. The
   * last entry is a line of help and therefore has no action.
   */
  protected readonly choices: readonly DropdownItem[] = [
    { title: 'Comes', isSelected: true, action: () => this.answer.set('Comes') },
    { title: 'Comes later', action: () => this.answer.set('Comes later') },
    { title: 'Stays at home', isDanger: true, action: () => this.answer.set('Stays at home') },
    { title: 'The coach sees your answer at once.', isHelpText: true },
  ];

  /**
   * The title is fixed text wrapped in `of`, while selectTranslate gives the button a text that
   * follows a change of language. What the dialog emits is not used here.
   */
  protected openDialog(): void {
    this.dialogs
      .openDialog({
        title$: of('Under-sevens'),
        componentData: { standaloneComponent: DialogBodyComponent },
        componentParams: { text: 'Training begins at five in the small hall.' },
        primaryButton: { icon: ICON_SUBMIT_BUTTON, text$: this.transloco.selectTranslate('shared/actions.submit.val') },
      })
      .subscribe();
  }

  protected openGuardedDialog(): void {
    // `defer` puts the question off until something subscribes to isCloseAllowed$, and asks anew
    // for each subscription. Calling confirmOrDecline directly would run it while the dialog is
    // still being set up.
    const isCloseAllowed$ = defer(() =>
      this.confirmations.confirmOrDecline({
        message: 'shared/hints.confirm_page_leave.title',
        description: 'shared/hints.confirm_page_leave.desc',
        confirmMessage: 'shared/actions.ok.val',
        declineMessage: 'shared/actions.abort.val',
      }),
    );
    // Has no primary button, so the body's own "Close" is the way out that this configuration
    // adds, with the guard passed along to decide about closing.
    this.dialogs
      .openDialog({
        title$: of('Unsaved text'),
        componentData: { standaloneComponent: DialogBodyComponent },
        componentParams: { text: 'Whoever leaves is asked first.' },
        isCloseAllowed$,
      })
      .subscribe();
  }

  /**
   * The callback ignores the emitted value: an emission by itself counts as a yes. If nothing is
   * emitted, the earlier answer stays on the page.
   */
  protected confirm(): void {
    this.confirmations
      .confirm({
        message: 'shared/hints.confirm_page_leave.title',
        description: 'shared/hints.confirm_page_leave.desc',
      })
      .subscribe(() => this.answer.set('Confirmed'));
  }

  /**
   * Unlike confirm(), this one reads a boolean, so a refusal is recorded too: true writes
   * "Confirmed" and false writes "Declined". The two button texts are passed in as translation
   * keys.
   */
  protected confirmOrDecline(): void {
    this.confirmations
      .confirmOrDecline({
        message: 'shared/hints.confirm_page_leave.title',
        confirmMessage: 'shared/actions.ok.val',
        declineMessage: 'shared/actions.abort.val',
      })
      .subscribe((isConfirmed) => this.answer.set(isConfirmed ? 'Confirmed' : 'Declined'));
  }

  /**
   * As with Ionic's sheet modals, the breakpoint is a fraction of the full height, so 0.5 asks for
   * a sheet that is half open.
   */
  protected openDrawer(): void {
    this.drawers.create$({ content: { component: DrawerBodyComponent }, initialBreakpoint: 0.5 }).subscribe();
  }
}
