import { NgModule } from '@angular/core';
import { ClubContentImageComponent } from './club-content-image.component';
import { ClubContentImagesApiService } from './club-content-images-api.service';
import { PlacementDirective } from './placement.directive';

/** What a page imports to give a partner's picture its place. */
@NgModule({
  imports: [ClubContentImageComponent, PlacementDirective],
  exports: [ClubContentImageComponent, PlacementDirective],
  providers: [ClubContentImagesApiService],
})
export class ClubContentImageModule {}
