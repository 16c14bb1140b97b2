import { NgModule } from '@angular/core';
import { ImagesApiModule } from '@core/files/api/images-api.module';

/** What the form needs of the gateway. */
@NgModule({ imports: [ImagesApiModule] })
export class ImageCropperFormModule {}
