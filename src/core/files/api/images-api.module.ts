import { NgModule } from '@angular/core';
import { GlobalImagesApiService } from './global-images-api.service';
import { ImagesApiService } from './images-api.service';

@NgModule({ providers: [ImagesApiService, GlobalImagesApiService] })
export class ImagesApiModule {}
