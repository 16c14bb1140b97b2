import { NgTemplateOutlet } from '@angular/common';
import { Component, type TemplateRef, computed, input } from '@angular/core';

/** Lets a page draw a value itself where others are drawn by their type. */
@Component({
  selector: 'qor-template-ref-value',
  imports: [NgTemplateOutlet],
  template: `<ng-container [ngTemplateOutlet]="value() ?? null" [ngTemplateOutletContext]="context()" />`,
})
export class TemplateRefValueComponent {
  readonly value = input<TemplateRef<unknown> | null>();
  readonly implicitContext = input<unknown>();

  protected readonly context = computed(() => ({ $implicit: this.implicitContext() }));
}
