import { Injectable } from '@angular/core';
import { ImagesApiService } from './images-api.service';

/** Pictures that belong to no club. */
@Injectable()
export class GlobalImagesApiService extends ImagesApiService {
  override readonly endpoint: string = 'global-images';
}
