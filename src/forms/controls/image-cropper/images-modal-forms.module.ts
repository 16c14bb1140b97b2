import { NgModule } from '@angular/core';
import { ImagesModalFormsService } from './images-modal-forms.service';

@NgModule({ providers: [ImagesModalFormsService] })
export class ImagesModalFormsModule {}
