import { type ModuleWithProviders, NgModule } from '@angular/core';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { ImageSourceService } from '@core/platform/image-source.service';
import { IonImageSourceService } from './ion-image-source.service';

@NgModule({ imports: [ImagesApiModule] })
export class ImageSourceModule {
  static forRoot(): ModuleWithProviders<ImageSourceModule> {
    return {
      ngModule: ImageSourceModule,
      providers: [{ provide: ImageSourceService, useClass: IonImageSourceService }],
    };
  }
}
