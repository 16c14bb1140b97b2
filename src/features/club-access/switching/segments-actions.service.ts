import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, map, switchMap, take } from 'rxjs';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { AuthModalFormsService } from './auth-modal-forms.service';

/** The way to another member, club or login. */
@Injectable({ providedIn: 'root' })
export class SegmentsActionsService {
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly modalForms = inject(AuthModalFormsService);

  /** Who acts for one member only can change the club at most. */
  switchMemberOrClub(presentingElement?: HTMLElement): void {
    this.modalForms
      .canOpenSwitchMemberModal()
      .pipe(
        take(1),
        switchMap((canSwitch) =>
          canSwitch ? this.modalForms.openSwitchMemberModal(presentingElement) : this.openClubManager(),
        ),
      )
      .subscribe();
  }

  private openClubManager(): Observable<void> {
    return this.pages.get(ClubManagerPageIds.index).pipe(
      take(1),
      map((page) => {
        if (page) void this.router.navigateByUrl(page.absolutePath, { replaceUrl: true });
      }),
    );
  }
}
