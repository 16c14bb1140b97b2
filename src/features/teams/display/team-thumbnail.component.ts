import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type Observable, combineLatest, map, of, switchMap } from 'rxjs';
import { RemoteIconPathService } from '@kit/remote-icon/remote-icon-path.service';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import type { ThumbnailSize } from '@kit/thumbnail/versatile-thumbnail.component';
import { AuthService } from '@session/auth.service';
import type { Team } from '../records/team';
import { RgbaPipe } from './rgba.pipe';

const FAINT = 0.2;

/** The team's icon in its colour; without one, a sign for the acting member's place in the team. */
@Component({
  selector: 'qor-team-thumbnail',
  imports: [RgbaPipe, ThumbnailComponent],
  template: `
    @if (team(); as team) {
      @let surface = team.color | rgba: faint;
      <qor-thumbnail
        qorAtom="secondary"
        [iconName]="team.accessTypeIconName"
        [imageSrc]="picture() ?? null"
        [class.tinted]="surface"
        [size]="size()"
        [style.--custom-icon-background-color]="surface"
        [style.--custom-icon-color]="surface && team.color"
        [style.--custom-image-padding]="'4px'"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      flex: none;
    }

    /* Teams choose their colours for a white page. */
    .tinted {
      border-radius: var(--qor-radius-s);
      background: rgb(255 255 255 / calc(80% * var(--theme-dark)));
    }
  `,
})
export class TeamThumbnailComponent {
  private readonly auth = inject(AuthService);
  private readonly remoteIcons = inject(RemoteIconPathService);

  readonly team = input<Team | null>();
  readonly size = input<ThumbnailSize>('small');

  protected readonly faint = FAINT;

  private readonly icon = computed(() => {
    const { icon_id, color } = this.team() ?? {};
    return icon_id ? { id: icon_id, color } : null;
  });

  protected readonly picture = toSignal(
    combineLatest([toObservable(this.icon), this.clubColor()]).pipe(
      switchMap(([icon, clubColor]) =>
        icon ? this.remoteIcons.getRemoteIconPath$(icon.id, icon.color || clubColor) : of(null),
      ),
    ),
  );

  private clubColor(): Observable<string> {
    return this.auth.currentSession$.pipe(
      map((session) => session?.club?.ui_settings?.color_scheme?.light?.secondary?.base ?? '#000'),
    );
  }
}
