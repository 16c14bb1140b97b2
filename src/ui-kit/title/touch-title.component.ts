import { NgTemplateOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { VersatileTitleComponent } from './versatile-title.component';

@Component({
  selector: 'qor-touch-title',
  imports: [NgTemplateOutlet],
  template: `
    <ng-template #content><ng-content /></ng-template>
    @switch (level) {
      @case (1) {
        <h1 [attr.aria-level]="ariaLevel" [class.bold]="isBold"><ng-container [ngTemplateOutlet]="content" /></h1>
      }
      @case (2) {
        <h2 [attr.aria-level]="ariaLevel" [class.bold]="isBold"><ng-container [ngTemplateOutlet]="content" /></h2>
      }
      @case (3) {
        <h3 [attr.aria-level]="ariaLevel" [class.bold]="isBold"><ng-container [ngTemplateOutlet]="content" /></h3>
      }
      @case (4) {
        <h4 [attr.aria-level]="ariaLevel" [class.bold]="isBold"><ng-container [ngTemplateOutlet]="content" /></h4>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      color: var(--theme-color-dark-text);
    }

    h1,
    h2,
    h3,
    h4 {
      margin-block: 0;
      font-weight: 500;
    }

    .bold {
      font-weight: 700;
    }
  `,
})
export class TouchTitleComponent extends VersatileTitleComponent {}
