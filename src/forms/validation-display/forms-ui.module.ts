import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SubmitButtonComponent } from '@forms/submit-button/submit-button.component';
import { FormControlErrorsComponent } from './form-control-errors.component';
import { FormControlSubtextComponent } from './form-control-subtext.component';
import { FormControlWrapperComponent } from './form-control-wrapper.component';
import { FormErrorsComponent } from './form-errors.component';

const ELEMENTS = [
  FormControlErrorsComponent,
  FormControlSubtextComponent,
  FormControlWrapperComponent,
  FormErrorsComponent,
  ReactiveFormsModule,
  SubmitButtonComponent,
];

/** What nearly every form needs around its controls. */
@NgModule({ imports: ELEMENTS, exports: ELEMENTS })
export class FormsUiModule {}
