import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { AtomDirective } from '@kit/atom/atom.directive';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { IconComponent } from '@kit/icon/icon.component';
import { GeneralMembersApiService } from '../api/general-members-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { GetBirthdayPartsPipe } from '../birthdays/get-birthday-parts.pipe';
import { IsBirthdayTodayPipe, isBirthdayToday } from '../birthdays/is-birthday-today.pipe';
import type { Member } from '../records/member';
import { MembersListShellComponent } from './members-list-shell.component';

/** Who in a team has a birthday around now. */
@Component({
  selector: 'qor-birthday-members-list',
  imports: [
    AsyncPipe,
    AtomDirective,
    DotDividedTextComponent,
    GetBirthdayPartsPipe,
    IconComponent,
    IsBirthdayTodayPipe,
    MembersApiModule,
    MembersListShellComponent,
    TranslocoPipe,
  ],
  template: `
    @if (dataLoader(); as dataLoader) {
      <qor-members-list
        [dataLoader]="dataLoader"
        [descriptionTpl]="parts"
        [header]="'shared/labels.birthday.val' | transloco"
        [isInitiallyVisibleFn]="isBirthdayToday"
        [memberExtractorFn]="memberOf"
        [slotEndTpl]="balloon"
      />
    }
    <ng-template let-member #parts>
      <qor-dot-divided-text [parts]="member | getBirthdayParts$ | async" />
    </ng-template>
    <ng-template let-member #balloon>
      @if (member | isBirthdayToday) {
        <qor-icon icon="baloon" qorAtom="secondary" width="24px" [forceInline]="true" />
      }
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class BirthdayMembersListComponent {
  private readonly members = inject(GeneralMembersApiService);

  readonly teamId = input<number | null>();

  protected readonly dataLoader = computed(() => {
    const teamId = this.teamId();
    return teamId ? () => this.members.getUpcomingTeamBirthdays(teamId) : null;
  });

  protected readonly isBirthdayToday = isBirthdayToday;
  protected readonly memberOf = (member: Member): Member => member;
}
