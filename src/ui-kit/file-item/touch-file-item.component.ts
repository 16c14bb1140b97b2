import { Component } from '@angular/core';
import { IconComponent } from '@kit/icon/icon.component';
import { VersatileFileItemComponent } from './versatile-file-item.component';

/** A phone has its own preview, so that every tap downloads. */
@Component({
  selector: 'qor-touch-file-item',
  imports: [IconComponent],
  template: `
    @if (name && fileFormatIcon) {
      <button type="button" (click)="fileDownload.emit()">
        <qor-icon width="20px" [icon]="fileFormatIcon" />
        <span>{{ name }}</span>
        <qor-icon class="download" icon="app-download-outline" width="16px" />
      </button>
    }
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: var(--qor-space-3);
      width: 100%;
      min-height: var(--qor-touch-target);
      padding: var(--qor-space-1) 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;
    }

    qor-icon {
      flex: none;
      margin: 0;
      color: var(--theme-color-secondary-text);
    }

    span {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .download {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class TouchFileItemComponent extends VersatileFileItemComponent {}
