import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the file item has in common. */
@Component({ selector: 'qor-versatile-file-item', template: '' })
export abstract class VersatileFileItemComponent extends BaseVersatileComponent {
  @Input() name?: string | null;
  /** The icon of the file's format. */
  @Input() fileFormatIcon?: IconName | null;
  @Input() isDownloadAvailable = true;

  @Output() readonly fileDownload = new EventEmitter<void>();
  @Output() readonly fileNameClick = new EventEmitter<void>();
}
