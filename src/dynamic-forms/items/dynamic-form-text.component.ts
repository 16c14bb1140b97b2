import { Component, computed, input } from '@angular/core';
import { isAtomType } from '@core/values/atom-type';
import { AlertComponent } from '@kit/alert/alert.component';
import { HintComponent } from '@kit/hint/hint.component';
import { type DynamicFormTextItem, DynamicFormTextItemType } from '../records/dynamic-form-text-item';
import { DynamicFormHeadingComponent } from './dynamic-form-heading.component';

/** Something to read between the fields. */
@Component({
  selector: 'qor-dynamic-form-text',
  imports: [AlertComponent, DynamicFormHeadingComponent, HintComponent],
  template: `
    @let item = textItem();
    @if (item.type === types.Alert) {
      <qor-alert [qorAtom]="atomType()" [content]="item.text" [heading]="item.title" />
    } @else if (item.text) {
      @if (item.type === types.Heading) {
        <qor-dynamic-form-heading [heading]="item.text" />
      } @else {
        <qor-hint [allowHtml]="true" [text]="item.text" />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DynamicFormTextComponent {
  readonly textItem = input.required<DynamicFormTextItem>();

  protected readonly types = DynamicFormTextItemType;
  protected readonly atomType = computed(() => {
    const { color_type } = this.textItem();
    return isAtomType(color_type) ? color_type : 'warning';
  });
}
