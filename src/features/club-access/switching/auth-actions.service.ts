import { Injectable, inject } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { ConfirmService } from '@core/platform/confirm.service';
import { AuthService } from '@session/auth.service';

@Injectable({ providedIn: 'root' })
export class AuthActionsService {
  private readonly confirmService = inject(ConfirmService);
  private readonly auth = inject(AuthService);
  private readonly pageLeave = inject(PageLeaveService);

  /** Asks before it takes away something that isn't saved. The app then starts anew; it ends here when the user stays. */
  selectMember(memberId: number): Observable<unknown> {
    return this.pageLeave.confirmRestart().pipe(switchMap(() => this.auth.selectMember(memberId)));
  }

  /** Asks first. The app then starts anew on "My clubs", so no answer ever comes. */
  logout(): Observable<unknown> {
    return this.confirmService
      .confirm({
        message: 'modules.club_manager/hints.logout_confirm.title',
        description: 'modules.club_manager/hints.logout_confirm.desc',
      })
      .pipe(switchMap(() => this.auth.logout()));
  }
}
