import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { map, of, switchMap } from 'rxjs';
import { ImageSourceService } from '@core/platform/image-source.service';
import type { TeamMember } from '@features/teams/records/team-member';
import type { IndicatedAvatarSize } from '@kit/indicated-avatar/indicated-avatar-options';
import { IndicatedAvatarComponent } from '@kit/indicated-avatar/indicated-avatar.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { type TeamMemberImagePriority, chooseTeamMemberImage } from './choose-team-member-image';

const IMAGE_SIZE = 72;
const STAND_IN_OPACITY = 0.4;

/** A player or one of the staff, with the picture taken for the team. The picture of the profile stands in, faded. */
@Component({
  selector: 'qor-team-member-avatar',
  imports: [IndicatedAvatarComponent, ThumbnailComponent],
  template: `
    @if (shown(); as shown) {
      <ng-template #thumbnail>
        <qor-thumbnail
          qorAtom="secondary"
          size="custom"
          [fallbackText]="shown.initials"
          [imageSrc]="shown.imageSrc"
          [style.opacity]="shown.opacity"
        />
      </ng-template>
      <qor-indicated-avatar [indicatedAvatarOptions]="{ avatar: { content: thumbnail, size: size() } }" />
    }
  `,
  styles: `
    :host {
      display: inline-block;
      flex: none;
      line-height: 0;
    }
  `,
})
export class TeamMemberAvatarComponent {
  private readonly images = inject(ImageSourceService);

  readonly teamMember = input<TeamMember | null>();
  readonly imagePriority = input<TeamMemberImagePriority>('preferPlayer');
  readonly size = input<IndicatedAvatarSize>('medium');
  readonly useFallbackOpacity = input(true);

  private readonly choice = computed(() => {
    const teamMember = this.teamMember();
    if (!teamMember) return null;
    const { imageId, isStandIn } = chooseTeamMemberImage(teamMember, this.imagePriority());
    return {
      imageId,
      initials: teamMember.member?.initials ?? null,
      opacity: isStandIn && this.useFallbackOpacity() ? STAND_IN_OPACITY : 1,
    };
  });

  protected readonly shown = toSignal(
    toObservable(this.choice).pipe(
      switchMap((choice) =>
        choice
          ? this.images.getImageSrc(choice.imageId, IMAGE_SIZE).pipe(map((imageSrc) => ({ ...choice, imageSrc })))
          : of(null),
      ),
    ),
  );
}
