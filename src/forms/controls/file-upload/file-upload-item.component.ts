import { PercentPipe } from '@angular/common';
import { Component, inject, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ConfirmService } from '@core/platform/confirm.service';
import { IconComponent } from '@kit/icon/icon.component';
import { FileNamePipe } from './file-name.pipe';

/** Questions stay short, whatever a file is called. */
const NAME_LENGTH = 20;

/** A file of a form, from its first byte on. */
@Component({
  selector: 'qor-file-upload-item',
  imports: [FileNamePipe, IconComponent, PercentPipe, TranslocoPipe],
  template: `
    @if (allowOpen()) {
      <button type="button" class="file" (click)="openFile.emit()">
        <qor-icon icon="download-file" width="18px" />
        <span class="name">{{ name() | fileName }}</span>
      </button>
    } @else {
      <div class="file">
        <div class="name">
          {{ name() | fileName }}
          @if (hasFailed()) {
            <div class="failure">{{ 'modules.files/labels.upload_failed.val' | transloco }}</div>
          }
        </div>
        @if (progress() !== null) {
          <span class="percentage">{{ progress() | percent }}</span>
        }
      </div>
      @if (hasFailed()) {
        <button type="button" class="again" (click)="sendAgain.emit()">
          {{ 'shared/actions.try_again.val' | transloco }}
        </button>
      }
    }
    @if (allowRemove()) {
      <button
        type="button"
        class="remove"
        [attr.aria-label]="('shared/actions.remove.val' | transloco) + ' ' + (name() | fileName)"
        (click)="handleRemoveClick()"
      >
        <qor-icon icon="remove-circle-2" width="18px" />
      </button>
    }
    @if (progress() !== null) {
      <progress [attr.aria-label]="name() | fileName" [value]="progress()"></progress>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: flex;
      min-height: 48px;
    }

    button {
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
    }

    .file {
      display: flex;
      flex: 1;
      gap: var(--qor-space-3);
      align-items: center;
      min-width: 0;
      padding: var(--qor-space-2) var(--qor-space-4);
    }

    .name {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .failure {
      color: var(--theme-color-danger-text);
      font-size: var(--qor-text-s);
    }

    .percentage {
      color: var(--theme-color-medium-text);
      font-variant-numeric: tabular-nums;
    }

    /* Breaks its words rather than those of a long name. */
    .again {
      min-width: min-content;
      max-width: 30%;
      padding-inline: var(--qor-space-2);
      color: var(--theme-color-secondary-text);
      font-weight: 600;
    }

    .remove {
      flex: none;
      width: 48px;
    }

    qor-icon {
      flex: none;
      margin: 0;
      color: var(--theme-color-medium-text);
    }

    .remove qor-icon {
      margin: auto;
    }

    progress {
      position: absolute;
      inset: auto var(--qor-space-4) 0;
      width: auto;
      height: 2px;
      border: 0;
      background: var(--theme-line);
      appearance: none;

      &::-webkit-progress-bar {
        background: none;
      }

      &::-webkit-progress-value {
        background: var(--theme-color-secondary-fill);
        transition: width 200ms;
      }

      &::-moz-progress-bar {
        background: var(--theme-color-secondary-fill);
      }
    }
  `,
})
export class FileUploadItemComponent {
  private readonly confirmService = inject(ConfirmService);

  readonly name = input<string | null>();
  /** From 0 to 1 while the file is being uploaded. */
  readonly progress = input<number | null>(null);
  readonly hasFailed = input(false);
  readonly allowOpen = input(false);
  readonly allowRemove = input(false);

  readonly openFile = output();
  readonly removeFile = output();
  readonly sendAgain = output();

  protected handleRemoveClick(): void {
    const name = this.name() ?? '';
    const entityName = name.length > NAME_LENGTH ? `${name.slice(0, NAME_LENGTH)}...` : name;
    this.confirmService
      .confirm({ message: 'shared/actions.remove.title', entityName })
      .subscribe(() => this.removeFile.emit());
  }
}
