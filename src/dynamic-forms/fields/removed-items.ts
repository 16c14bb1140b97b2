import { signal } from '@angular/core';

/** The items of sub-forms that the user has removed, by their paths, each with the path of its remove button. */
export class RemovedItems {
  private readonly removeButtons = signal<ReadonlyMap<string, string>>(new Map());

  toggle(itemPath: string, removeButtonPath: string, isRemoved: boolean): void {
    this.removeButtons.update((known) => {
      const removeButtons = new Map(known);
      if (isRemoved) removeButtons.set(itemPath, removeButtonPath);
      else removeButtons.delete(itemPath);
      return removeButtons;
    });
  }

  /** The button itself is still needed: it brings the item back. */
  holds(path: string): boolean {
    return [...this.removeButtons()].some(
      ([itemPath, removeButtonPath]) => path.startsWith(`${itemPath}.`) && path !== removeButtonPath,
    );
  }
}
