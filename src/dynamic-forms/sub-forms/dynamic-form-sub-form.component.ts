import { NgComponentOutlet } from '@angular/common';
import { Component, ErrorHandler, type OnInit, computed, inject, input, signal } from '@angular/core';
import { type AbstractControl, FormArray } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { ButtonComponent } from '@kit/button/button.component';
import { injectIsTouch } from '@kit/versatile/inject-is-touch';
import { DYNAMIC_FORM_ITEMS_COMPONENT } from '../items/dynamic-form-items-component.token';
import { DynamicFormArrayDirective } from '../parts/dynamic-form-array.directive';
import { DynamicFormPart } from '../parts/dynamic-form-part.directive';
import { obtainControl } from '../parts/obtain-control';
import { DynamicFormItem, type DynamicFormItemOf, type TypedDynamicFormItem } from '../records/dynamic-form-item';
import { DynamicFormItemKind } from '../records/dynamic-form-item-kind';
import { DynamicFormsDynamicArrayOptions } from './dynamic-forms-dynamic-array-options';
import { DYNAMIC_FORMS_DYNAMIC_ARRAY_REMOVING_OPTIONS } from './dynamic-forms-dynamic-array-removing-options.token';
import { REMOVED_ITEMS_REGISTER } from './removed-items-register.token';

/** A list of equal little forms, and the button that adds one. */
@Component({
  selector: 'qor-dynamic-form-sub-form',
  imports: [ButtonComponent, DynamicFormArrayDirective, NgComponentOutlet, TranslocoPipe],
  template: `
    @if (formArray(); as formArray) {
      <ng-container [label]="subForm().label" [name]="subForm().name ?? undefined" [qorDynamicFormArray]="formArray">
        <ng-container *ngComponentOutlet="itemsComponent; inputs: { items: items() }" />
      </ng-container>
      @if (canAdd()) {
        <div class="add" [class.browser]="!isTouch">
          <qor-button color="systemContrast" [fill]="isTouch ? 'color' : 'outline'" (click)="addNewItem()">{{
            subForm().new_button?.text || ('shared.forms/controls.multiplied_value.actions.add_control.val' | transloco)
          }}</qor-button>
        </div>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
    }

    .browser {
      padding: var(--qor-space-4);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
    }
  `,
  providers: [{ provide: DYNAMIC_FORMS_DYNAMIC_ARRAY_REMOVING_OPTIONS, useClass: DynamicFormsDynamicArrayOptions }],
})
export class DynamicFormSubFormComponent implements OnInit {
  private readonly part = inject(DynamicFormPart);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly removedItems = inject(REMOVED_ITEMS_REGISTER, { optional: true });

  readonly item = input.required<DynamicFormItemOf<DynamicFormItemKind.subForm>>();

  protected readonly itemsComponent = inject(DYNAMIC_FORM_ITEMS_COMPONENT);
  private readonly options = inject(DYNAMIC_FORMS_DYNAMIC_ARRAY_REMOVING_OPTIONS);
  protected readonly isTouch = injectIsTouch();
  protected readonly subForm = computed(() => this.item().item);
  protected readonly formArray = signal<FormArray<AbstractControl> | undefined>(undefined);
  protected readonly items = signal<readonly TypedDynamicFormItem[]>([]);

  protected readonly canAdd = computed(
    () =>
      this.options.canAdd() &&
      !this.removedItems?.isInRemovedItem(this.part.getFieldFullPath(this.subForm().name ?? '')),
  );

  ngOnInit(): void {
    const { name, limit, items } = this.subForm();
    if (!name) return;
    const create = () => new FormArray<AbstractControl>([]);
    const { part, errorHandler } = this;
    this.formArray.set(obtainControl({ part, name, controlClass: FormArray<AbstractControl>, create, errorHandler }));
    this.items.set(items ?? []);
    // There is always one to begin with.
    while (this.items().length < (limit?.from || 1)) this.addNewItem();
    this.options.setItemsRangeLimit(limit);
  }

  protected addNewItem(): void {
    const items = this.items();
    const { label, is_visible, items: fields } = this.subForm().new_template ?? {};
    const kind = DynamicFormItemKind.subFormItem;
    const item = new DynamicFormItem({ kind, label, is_visible, items: fields, position: items.length });
    this.items.set([...items, item as TypedDynamicFormItem]);
  }
}
