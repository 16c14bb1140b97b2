import { NgModule } from '@angular/core';
import { RemoteIconComponent } from './remote-icon.component';
import { RemoteIconsApiService } from './remote-icons-api.service';

/** The element together with the search for icons. */
@NgModule({ imports: [RemoteIconComponent], exports: [RemoteIconComponent], providers: [RemoteIconsApiService] })
export class RemoteIconModule {}
