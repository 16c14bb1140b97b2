import { Component, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { catchError, map, of, switchMap, take } from 'rxjs';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { isPastDay } from '@core/i18n/is-past-day';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { MembersApiModule } from '@features/members/api/members-api.module';
import type { Member } from '@features/members/records/member';
import { ButtonComponent } from '@kit/button/button.component';
import { oneAtATime } from '@kit/loading/one-at-a-time';

/** Fetches the certificate that still holds; nothing where there is none. */
@Component({
  selector: 'qor-download-member-last-health-checkup-button',
  imports: [ButtonComponent, FilesApiModule, MembersApiModule, TranslocoPipe],
  template: `
    @if (fileId(); as id) {
      <qor-button fill="outline" (click)="download(id)">{{
        'modules.members/actions.download_last_valid_checkup.val' | transloco
      }}</qor-button>
    }
  `,
  styles: `
    qor-button {
      display: block;
      margin-block-end: var(--qor-space-4);
    }
  `,
})
export class DownloadMemberLastHealthCheckupButtonComponent {
  private readonly members = inject(GeneralMembersApiService);
  private readonly downloads = inject(DownloadsApiService);
  private readonly run = oneAtATime();

  readonly member = input<Member | null>();

  protected readonly fileId = toSignal(
    toObservable(this.member).pipe(
      switchMap((member) => {
        if (!member?.health_checkup_to || isPastDay(member.health_checkup_to)) return of(null);
        return this.members.getMemberLastHealthCheckupFileId(member.id).pipe(
          take(1),
          map((fileId) => fileId ?? null),
          catchError(() => of(null)),
        );
      }),
    ),
  );

  protected download(fileId: number): void {
    this.run(() => this.downloads.downloadFile(fileId));
  }
}
