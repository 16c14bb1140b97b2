import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component, type ElementRef, ViewChild } from '@angular/core';
import { IconComponent } from '@kit/icon/icon.component';
import { BaseVersatileFulltextListboxComponent } from './base-versatile-fulltext-listbox.component';

@Component({
  selector: 'qor-fulltext-listbox',
  imports: [AsyncPipe, IconComponent, NgTemplateOutlet],
  template: `
    <label>
      @if (inputIcon) {
        <qor-icon [icon]="inputIcon" width="18px" />
      }
      <input
        #input
        type="search"
        [placeholder]="placeholder ?? ''"
        [attr.aria-label]="placeholder"
        (input)="inputChange(input.value)"
      />
    </label>
    <ul>
      @for (option of listboxOptions$ | async; track option.value) {
        <li>
          <button type="button" [disabled]="option.isDisabled" (click)="handleListItemClick(option)">
            @if (customOptionTemplate$ | async; as template) {
              <ng-container [ngTemplateOutlet]="template" [ngTemplateOutletContext]="{ $implicit: option }" />
            } @else {
              {{ option.label }}
            }
          </button>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
    }

    label {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      padding: 0 var(--qor-space-3);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      color: var(--theme-color-medium-text);

      &:focus-within {
        outline: 2px solid var(--theme-color-secondary-text);
      }
    }

    input {
      flex: 1;
      min-width: 0;
      min-height: var(--qor-touch-target);
      border: 0;
      outline: none;
      background: none;
      color: var(--ion-text-color);
      font-size: 1rem;

      &::placeholder {
        color: inherit;
      }
    }

    ul {
      margin: var(--qor-space-2) 0 0;
      padding: 0;
      list-style: none;
    }

    button {
      width: 100%;
      min-height: var(--qor-touch-target);
      padding: var(--qor-space-2) var(--qor-space-3);
      border-radius: var(--qor-radius-s);
      background: none;
      color: inherit;
      font-size: 1rem;
      line-height: 1.3;
      text-align: start;

      &:active {
        background: var(--theme-soft);
      }

      &:disabled {
        color: var(--theme-color-medium-text);
        cursor: default;
      }
    }
  `,
})
export class FulltextListboxComponent extends BaseVersatileFulltextListboxComponent {
  @ViewChild('input') private readonly input?: ElementRef<HTMLInputElement>;

  protected focusHandler(): void {
    this.input?.nativeElement.focus();
  }
}
