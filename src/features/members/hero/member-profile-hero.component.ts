import { AsyncPipe } from '@angular/common';
import { Component, DestroyRef, computed, inject, input, viewChild } from '@angular/core';
import { outputFromObservable, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Haptics, NotificationType } from '@capacitor/haptics';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, switchMap, take } from 'rxjs';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { AuthModalFormsService } from '@features/club-access/switching/auth-modal-forms.service';
import { GetLogoImageUrlPipe } from '@features/clubs/logo/get-logo-image-url.pipe';
import { ImageSrcPipe } from '@kit/image/image-src.pipe';
import { ProfileHeroComponent } from '@kit/profile-hero/profile-hero.component';
import { AuthService } from '@session/auth.service';
import type { Member } from '../records/member';

/** The head of a page about a member: photo or logo of the club, name, birth date and age. */
@Component({
  selector: 'qor-member-profile-hero',
  imports: [AsyncPipe, FancyDatePipe, GetLogoImageUrlPipe, ImageSrcPipe, ProfileHeroComponent, TranslocoPipe],
  template: `
    @if (member(); as member) {
      @let photo = useClubImage() ? null : (member.image_id | imageSrc$: 180 | async);
      @let options = logoOptions();
      @let logo = options ? (options.clubUUID | getLogoImageUrl$: options | async) : null;
      @let image = photo ?? logo;
      @if (openModalsOnClick() && useClubImage()) {
        <qor-profile-hero
          [imageSrc]="image"
          [noteTpl]="note"
          [title]="member.full_name"
          (profileImageClick)="openAboutClubModal()"
          (profileTitleClick)="openSwitchMemberModal()"
        />
      } @else if (openModalsOnClick()) {
        <qor-profile-hero
          [imageSrc]="image"
          [noteTpl]="note"
          [title]="member.full_name"
          [useThumbnail]="true"
          (profileTitleClick)="openSwitchMemberModal()"
        />
      } @else {
        <qor-profile-hero
          [imageSrc]="image"
          [noteTpl]="note"
          [title]="member.full_name"
          [useThumbnail]="!useClubImage()"
        />
      }

      <ng-template #note>
        @let hasAge = member.age !== null && member.age !== undefined;
        {{ member.birthdate | fancyDate: 'fancyDate' }}
        @if (member.birthdate && hasAge) {
          <span aria-hidden="true">·</span>
        }
        @if (hasAge) {
          {{ 'shared/labels.age.val' | transloco: { years: member.age } }}
        } @else if (!member.birthdate) {
          {{ member.contact_email }}
        }
      </ng-template>
    }
  `,
})
export class MemberProfileHeroComponent {
  private readonly auth = inject(AuthService);
  private readonly modalForms = inject(AuthModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);

  readonly member = input<Member | null>();
  /** Shows the logo of the club in place of the photo. */
  readonly useClubImage = input(false);
  /** A tap on the name lets another member act, one on the logo tells about the club. */
  readonly openModalsOnClick = input(false);

  private readonly hero = viewChild(ProfileHeroComponent);
  /** Pages follow where the name stands on the screen. */
  readonly titleElementRef$ = outputFromObservable(
    toObservable(this.hero).pipe(switchMap((hero) => hero?.titleElementRef$ ?? EMPTY)),
  );

  private readonly session = toSignal(this.auth.currentSession$);

  protected readonly logoOptions = computed(() => {
    const { club, environment } = this.session() ?? {};
    if (!this.useClubImage() || !club?.logoHeroImageUrl) return null;
    return {
      clubUUID: club.uuid,
      clubId: club.id,
      logoImagePath: club.logoHeroImageUrl,
      environmentType: environment,
    };
  });

  protected openSwitchMemberModal(): void {
    this.modalForms
      .canOpenSwitchMemberModal()
      .pipe(
        take(1),
        switchMap((canSwitch) => {
          if (canSwitch) return this.modalForms.openSwitchMemberModal(this.outlet?.nativeEl);
          Haptics.notification({ type: NotificationType.Warning }).catch(() => undefined);
          return EMPTY;
        }),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe();
  }

  protected openAboutClubModal(): void {
    this.modalForms
      .openCurrentClubInformationModal(this.outlet?.nativeEl)
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }
}
