import { TestBed } from '@angular/core/testing';
import { NEVER, Subject, of } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { TarnfoldMemberAppServerLogoImageService } from '@features/clubs/logo/tarnfold-member-app-server-logo-image.service';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { IonUiRootModule } from '@kit/ion-ui-root/ion-ui-root.module';
import { LegacyStoredClub } from '@session/records/legacy-stored-club';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { CLUB } from '@session/testing/create-user-in-club';
import { ClubManagerOperationsService } from './club-manager-operations.service';
import { UsersInClubItemComponent } from './users-in-club-item.component';

describe('UsersInClubItemComponent', () => {
  const selectUserInClub = vi.fn(() => NEVER);
  const loginForm$ = new Subject<void>();
  const handleLoginToExistingClubClick = vi.fn(() => loginForm$);

  async function show(...emails: string[]) {
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch }), IonUiRootModule.forRoot()],
      providers: [
        provideI18nTesting({ 'shared/labels.users_count_variable.val': '{count} users' }),
        { provide: ClubManagerOperationsService, useValue: { handleLoginToExistingClubClick } },
        { provide: UserInClubSelectorService, useValue: { selectUserInClub } },
        { provide: TarnfoldMemberAppServerLogoImageService, useValue: { getLogoImageUrl$: () => of(null) } },
      ],
    });
    const users = Object.fromEntries(emails.map((email, index) => [index + 7, { id: index + 7, email }]));
    const fixture = TestBed.createComponent(UsersInClubItemComponent);
    fixture.componentRef.setInput('storedClub', new LegacyStoredClub({ club: CLUB, apiEnvironment: {}, users }));
    await fixture.whenStable();
    const item = fixture.nativeElement as HTMLElement;
    return { item, club: item.querySelector<HTMLElement>('.club') as HTMLElement };
  }

  it('opens the only login', async () => {
    const { club } = await show('ann@example.org');
    expect(club.textContent).toContain('ann@example.org');
    club.click();
    expect(selectUserInClub).toHaveBeenCalledWith({ clubUUID: CLUB.uuid, userId: 7 });
  });

  it('lets the user choose among several', async () => {
    const { item, club } = await show('ann@example.org', 'bob@example.org', 'eve@example.org');
    expect(club.textContent).toContain('3 users');
    club.click();
    expect(selectUserInClub).not.toHaveBeenCalled();
    item.querySelectorAll<HTMLElement>('ion-item')[1].click();
    expect(selectUserInClub).toHaveBeenCalledWith({ clubUUID: CLUB.uuid, userId: 8 });
  });

  it('offers one login form for a club without logins, however often it is tapped', async () => {
    const { club } = await show();
    club.click();
    club.click();
    expect(handleLoginToExistingClubClick).toHaveBeenCalledTimes(1);
    loginForm$.next();
    loginForm$.complete();
    club.click();
    expect(handleLoginToExistingClubClick).toHaveBeenCalledTimes(2);
  });
});
