import { JsonPipe } from '@angular/common';
import { Component, computed, input, signal } from '@angular/core';
import { DynamicFormSubmitMethod } from '@dynamic-forms/api/dynamic-form-submit-method';
import { DynamicFormPageComponent, type SubmittedForm } from '@dynamic-forms/page/dynamic-form-page.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/** A form of the demo gateway, and what it has kept of it. Any other one can be named in the address: `?form=…`. */
@Component({
  selector: 'qor-gallery-sample-form',
  imports: [DynamicFormPageComponent, GalleryExampleComponent, JsonPipe],
  template: `
    <qor-gallery-example [heading]="shownFormId()">
      <qor-dynamic-form-page
        [formId]="shownFormId()"
        [onCaptchaDestroyOptions]="{ dangerouslyPreventPageReload: true }"
        [submitMethod]="submitMethod"
        (successfullySubmitted)="submitted.set($event)"
      />
    </qor-gallery-example>
    @if (submitted(); as submitted) {
      <qor-gallery-example heading="What the gateway has stored">
        <output>{{ submitted.result | json }}</output>
      </qor-gallery-example>
    }
  `,
  styles: `
    output {
      font-size: var(--qor-text-s);
      overflow-wrap: anywhere;
      white-space: pre-wrap;
    }
  `,
})
export class SampleFormComponent {
  private readonly query = new URLSearchParams(location.search);

  readonly formId = input.required<string>();

  protected readonly shownFormId = computed(() => this.query.get('form') ?? this.formId());
  protected readonly submitMethod = this.query.has('create')
    ? DynamicFormSubmitMethod.create
    : DynamicFormSubmitMethod.update;
  protected readonly submitted = signal<SubmittedForm | null>(null);
}
