import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import { type Observable, switchMap } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';
import {
  type LogoOptions,
  TarnfoldMemberAppServerLogoImageService,
} from './tarnfold-member-app-server-logo-image.service';

/** A page can be used before its logos are there. */
@Pipe({ name: 'getLogoImageUrl$' })
export class GetLogoImageUrlPipe implements PipeTransform {
  private readonly logos = inject(TarnfoldMemberAppServerLogoImageService);

  transform(clubUUID: string, options: LogoOptions): Observable<SafeUrl | null> {
    return whenIdle$.pipe(switchMap(() => this.logos.getLogoImageUrl$(clubUUID, options)));
  }
}
