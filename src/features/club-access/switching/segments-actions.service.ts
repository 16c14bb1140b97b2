import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { take } from 'rxjs';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';

/** The way to another member, club or login. */
@Injectable({ providedIn: 'root' })
export class SegmentsActionsService {
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);

  switchMemberOrClub(_presentingElement: HTMLElement | undefined): void {
    this.pages
      .get(ClubManagerPageIds.index)
      .pipe(take(1))
      .subscribe((page) => page && this.router.navigateByUrl(page.absolutePath, { replaceUrl: true }));
  }
}
