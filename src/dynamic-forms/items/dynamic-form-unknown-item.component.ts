import { Component, ErrorHandler, type OnInit, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DebugError } from '@core/errors/debug-error';
import { HintComponent } from '@kit/hint/hint.component';
import { IllustrationComponent } from '@kit/illustration/illustration.component';
import { withoutPasswords } from '../fields/without-passwords';
import type { DynamicFormItemOf } from '../records/dynamic-form-item';
import type { DynamicFormItemKind } from '../records/dynamic-form-item-kind';

/** Stands for a part of the form that this app doesn't know. The rest of the form works. */
@Component({
  selector: 'qor-dynamic-form-unknown-item',
  imports: [HintComponent, IllustrationComponent, TranslocoPipe],
  template: `
    <qor-illustration illustration="ice-cream" width="100px" [isDisabled]="true" />
    <div>
      <strong><qor-hint [text]="'shared/labels.failure.title' | transloco" /></strong>
      <qor-hint [text]="'modules.dynamic_forms/hints.unknown_form_item.desc' | transloco" />
    </div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--qor-space-4);
    }

    qor-illustration {
      flex: none;
      margin: 0;
    }
  `,
})
export class DynamicFormUnknownItemComponent implements OnInit {
  private readonly errorHandler = inject(ErrorHandler);

  readonly item = input.required<DynamicFormItemOf<DynamicFormItemKind.unknown>>();

  ngOnInit(): void {
    const original_item_data = withoutPasswords(this.item().item.originalItemData);
    this.errorHandler.handleError(new DebugError('[DynamicForms]: Form includes unknown item', { original_item_data }));
  }
}
