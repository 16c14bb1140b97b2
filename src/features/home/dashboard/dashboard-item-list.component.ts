import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { map, startWith } from 'rxjs';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { SECRETARIAT_REQUESTS_PAGE_IDS } from '@core/pages/secretariat-requests-pages';
import { NewDayService } from '@core/platform/new-day.service';
import { isBirthdayDateToday } from '@features/members/records/is-birthday-date-today';
import type { Member } from '@features/members/records/member';
import { AlertComponent } from '@kit/alert/alert.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';

/** A greeting on the member's birthday, and a reminder when their data have to be checked. */
@Component({
  selector: 'qor-dashboard-item-list',
  imports: [
    AlertComponent,
    FancyDatePipe,
    IonItem,
    ItemListComponent,
    ItemTextComponent,
    RouterLink,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    @if (member(); as member) {
      @if (isBirthday() || hasNoPages()) {
        <qor-item-list [isSingle]="true">
          <ion-item lines="none">
            <qor-thumbnail
              slot="start"
              qorAtom="secondary"
              size="small"
              [iconName]="isBirthday() ? 'app-birthday' : 'check'"
            />
            <qor-item-text>
              <strong>
                @if (isBirthday()) {
                  {{ 'shared/labels.happy_birthday.val' | transloco }}
                } @else {
                  {{ 'shared/labels.today_is.val' | transloco }} {{ today() | fancyDate: 'dayName' }}
                  {{ today() | fancyDate: 'fancyDate' }}
                }
              </strong>
            </qor-item-text>
          </ion-item>
        </qor-item-list>
      }
      @if (member.personal_data_check?.validUntilDaysCount === 0 && profilePage(); as page) {
        <a [routerLink]="page.absolutePath">
          <qor-alert
            qorAtom="warning"
            [heading]="'modules.members/labels.upcoming_personal_data_check.val' | transloco: { daysCount: 0 }"
          />
        </a>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-3);
    }

    a {
      color: inherit;
      text-decoration: none;
    }
  `,
})
export class DashboardItemListComponent {
  private readonly pages = inject(PagesRegisterService);

  readonly member = input<Member>();

  /** The page lives as long as the app. */
  protected readonly today = toSignal(
    inject(NewDayService).newDay$.pipe(
      startWith(null),
      map(() => new Date()),
    ),
    { requireSync: true },
  );

  protected readonly isBirthday = computed(() => !!this.today() && isBirthdayDateToday(this.member()?.birthdate));

  protected readonly profilePage = toSignal(this.pages.get(MEMBERS_PAGE_IDS.generalMemberProfile));

  /** Then there are no tiles that say what is due. */
  protected readonly hasNoPages = toSignal(
    this.pages
      .getPages(
        PAYMENTS_PAGE_IDS.generalPaymentsIndex,
        MEMBERS_PAGE_IDS.generalMemberHealthCheckups,
        SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestsIndex,
      )
      .pipe(map((pages) => !pages.length)),
  );
}
