import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, catchError } from 'rxjs';
import { ToastService } from '@core/platform/toast.service';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { IconComponent } from '@kit/icon/icon.component';
import { AuthService } from '@session/auth.service';
import { AuthActionsService } from './auth-actions.service';
import { UserInClubMembersListComponent } from './user-in-club-members-list.component';

/** The members of the user; an administrator may act for anybody. */
@Component({
  selector: 'qor-switch-member-modal-content',
  imports: [FormsModule, IconComponent, NumberControlShellComponent, TranslocoPipe, UserInClubMembersListComponent],
  template: `
    @if (isUserAdmin()) {
      <form class="any-member" (ngSubmit)="handleMemberSelect()">
        <qor-number-control
          label="Member ID"
          name="member_id"
          [ngModel]="adminUserMemberIdControlValue()"
          (ngModelChange)="adminUserMemberIdControlValue.set($event)"
        />
        <button type="submit" [attr.aria-label]="'modules.auth/actions.switch_member.val' | transloco">
          <qor-icon icon="app-submit" width="24px" />
        </button>
      </form>
    }
    <qor-user-in-club-members-list />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      min-height: 100%;
    }

    qor-user-in-club-members-list {
      flex: 1;
    }

    .any-member {
      display: flex;
      gap: var(--qor-space-2);
      padding: var(--qor-space-4) var(--qor-space-4) 0;
    }

    qor-number-control {
      flex: 1;
    }

    button {
      width: var(--qor-touch-target);
      border: 0;
      background: none;
      color: var(--theme-color-secondary-text);
    }
  `,
})
export class SwitchMemberModalContentComponent {
  private readonly auth = inject(AuthService);
  private readonly authActions = inject(AuthActionsService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  protected readonly isUserAdmin = toSignal(this.auth.isUserAdmin());
  protected readonly adminUserMemberIdControlValue = signal<number | null>(null);

  protected handleMemberSelect(): void {
    const memberId = this.adminUserMemberIdControlValue();
    if (!memberId) return;
    this.authActions
      .selectMember(memberId)
      .pipe(
        catchError((error: Error) => {
          const title = this.translations.translate<string>('modules.club_manager/hints.member_switch_error.desc');
          this.toasts.error(title, error.message);
          return EMPTY;
        }),
      )
      .subscribe();
  }
}
