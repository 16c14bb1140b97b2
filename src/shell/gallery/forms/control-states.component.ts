import { NgTemplateOutlet } from '@angular/common';
import { Component, Injector, TemplateRef, computed, contentChild, inject, input } from '@angular/core';
import { FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { createCodeUnderWayInjector } from './code-under-way';

/**
 * One control in all its states, each bound to a form control of its own:
 *
 *     <qor-gallery-control-states heading="Text" [filled]="'Ann'" [wrong]="'A'" [validators]="[minLength(2)]">
 *       <ng-template let-control><qor-text-control label="Name" [formControl]="control" /></ng-template>
 *     </qor-gallery-control-states>
 */
@Component({
  selector: 'qor-gallery-control-states',
  imports: [GalleryExampleComponent, NgTemplateOutlet],
  template: `
    <qor-gallery-example [heading]="heading()">
      @for (state of states(); track state.name) {
        <section [attr.data-state]="state.name">
          <h3>{{ state.name }}</h3>
          <ng-container *ngTemplateOutlet="template(); context: { $implicit: state.control }" />
        </section>
      }
      <section data-state="loading">
        <h3>loading</h3>
        <ng-container *ngTemplateOutlet="template(); context: { $implicit: loading }; injector: codeUnderWay" />
      </section>
    </qor-gallery-example>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    section {
      display: grid;
      grid-template-columns: 5.5em minmax(0, 1fr);
      margin-block-end: var(--qor-space-3);
    }

    h3 {
      margin: 1.4em 0 0;
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-xs);
      font-weight: 400;
    }

    /* Narrow phones and large texts. */
    @container (max-width: 21rem) {
      section {
        display: block;
      }
    }
  `,
})
export class ControlStatesComponent {
  readonly heading = input.required<string>();
  readonly filled = input<unknown>();
  /** Refused by the validators; by default the missing value is. */
  readonly wrong = input<unknown>(null);
  readonly validators = input<readonly ValidatorFn[]>([Validators.required]);

  protected readonly template = contentChild.required<TemplateRef<{ $implicit: FormControl }>>(TemplateRef);
  protected readonly loading = new FormControl();
  protected readonly codeUnderWay = createCodeUnderWayInjector(inject(Injector));
  protected readonly states = computed(() => {
    const create = (value: unknown) => new FormControl(value, [...this.validators()]);
    return [
      { name: 'empty', control: create(null) },
      { name: 'filled', control: create(this.filled()) },
      { name: 'wrong', control: changed(create(this.wrong())) },
      { name: 'refused', control: changed(new FormControl(this.filled(), refuse(this.filled()))) },
      { name: 'disabled', control: disabled(create(this.filled())) },
    ];
  });
}

function changed(control: FormControl): FormControl {
  control.markAsDirty();
  control.markAsTouched();
  return control;
}

/** As the gateway's answer does: the message goes with the next change. */
function refuse(value: unknown): ValidatorFn {
  const error = { [ValidatorErrorKey.apiValidationError]: 'The club doesn’t accept this at the moment.' };
  return (control) => (control.value === value ? error : null);
}

function disabled(control: FormControl): FormControl {
  control.disable();
  return control;
}
