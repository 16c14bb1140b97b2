import { AsyncPipe } from '@angular/common';
import { Component, type ElementRef, inject, input, output } from '@angular/core';
import { map } from 'rxjs';
import { AuthService } from '@session/auth.service';
import { MemberProfileHeroComponent } from './member-profile-hero.component';

/** The head of a page about the acting member. */
@Component({
  selector: 'qor-active-member-profile-hero',
  imports: [AsyncPipe, MemberProfileHeroComponent],
  template: `
    <qor-member-profile-hero
      [member]="activeMember$ | async"
      [openModalsOnClick]="openModalsOnClick()"
      [useClubImage]="useClubImage()"
      (titleElementRef$)="titleElementRef$.emit($event)"
    />
  `,
})
export class ActiveMemberProfileHeroComponent {
  readonly useClubImage = input(false);
  readonly openModalsOnClick = input(false);

  readonly titleElementRef$ = output<ElementRef<HTMLElement>>();

  readonly activeMember$ = inject(AuthService).currentSession$.pipe(map((session) => session?.active_member ?? null));
}
