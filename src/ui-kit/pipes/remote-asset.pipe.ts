import { Pipe, type PipeTransform, inject } from '@angular/core';
import { REMOTE_ASSETS_CONFIGURATION } from '@core/environment/remote-assets-configuration.token';
import { joinUrl } from '@core/lib/join-url';

/** The address of a picture that all clubs share, such as "images/placeholders/404.svg". */
@Pipe({ name: 'remoteAsset' })
export class RemoteAssetPipe implements PipeTransform {
  private readonly baseUrl = inject(REMOTE_ASSETS_CONFIGURATION, { optional: true })?.url ?? '/';

  transform(path: string): string {
    return joinUrl(this.baseUrl, path);
  }
}
