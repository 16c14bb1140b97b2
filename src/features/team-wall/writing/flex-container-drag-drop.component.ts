import { CdkDrag, type CdkDragDrop, CdkDropList, moveItemInArray } from '@angular/cdk/drag-drop';
import { NgTemplateOutlet } from '@angular/common';
import { Component, type TemplateRef, input, linkedSignal } from '@angular/core';

/** Long enough that a finger can still scroll over the items. */
const START_DELAY = { touch: 200, mouse: 0 };

/** Items in wrapping rows, to be dragged into another order. The list of the page itself is reordered. */
@Component({
  selector: 'qor-flex-container-drag-drop',
  imports: [CdkDrag, CdkDropList, NgTemplateOutlet],
  template: `
    <div cdkDropList cdkDropListOrientation="mixed" (cdkDropListDropped)="handleDrop($event)">
      @for (item of shown(); track item) {
        <div cdkDrag tabindex="0" [cdkDragStartDelay]="startDelay" (keydown)="handleKey($event, $index)">
          <ng-container
            [ngTemplateOutlet]="itemRenderer()"
            [ngTemplateOutletContext]="{ $implicit: item, index: $index }"
          />
        </div>
      }
    </div>
  `,
  styles: `
    [cdkDropList] {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(88px, 1fr));
      gap: var(--qor-space-3);
      user-select: none;
    }

    [cdkDrag] {
      border-radius: var(--qor-radius-m);
      cursor: grab;
    }

    .cdk-drag-placeholder {
      opacity: 0.3;
    }
  `,
})
export class FlexContainerDragDropComponent<T> {
  readonly items = input.required<T[]>();
  /** Gets the item, and its place as `index`. */
  readonly itemRenderer = input.required<TemplateRef<unknown>>();

  protected readonly startDelay = START_DELAY;
  protected readonly shown = linkedSignal(() => [...this.items()]);

  protected handleDrop({ previousIndex, currentIndex }: CdkDragDrop<unknown>): void {
    this.move(previousIndex, currentIndex);
  }

  /** Without a pointer the arrow keys move an item. */
  protected handleKey(event: KeyboardEvent, index: number): void {
    const step = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    if (!step || event.target !== event.currentTarget) return;
    event.preventDefault();
    this.move(index, Math.min(Math.max(index + step, 0), this.items().length - 1));
  }

  private move(from: number, to: number): void {
    moveItemInArray(this.items(), from, to);
    this.shown.set([...this.items()]);
  }
}
