import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import type { Observable } from 'rxjs';
import {
  type LogoOptions,
  TarnfoldMemberAppServerLogoImageService,
} from './tarnfold-member-app-server-logo-image.service';

@Pipe({ name: 'getLogoImageUrl$' })
export class GetLogoImageUrlPipe implements PipeTransform {
  private readonly logos = inject(TarnfoldMemberAppServerLogoImageService);

  transform(clubUUID: string, options: LogoOptions): Observable<SafeUrl | null> {
    return this.logos.getLogoImageUrl$(clubUUID, options);
  }
}
