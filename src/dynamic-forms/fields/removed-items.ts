/** The items of sub-forms that the user has removed, by their paths, each with the path of its remove button. */
export class RemovedItems {
  private readonly removeButtons = new Map<string, string>();

  toggle(itemPath: string, removeButtonPath: string, isRemoved: boolean): void {
    if (isRemoved) this.removeButtons.set(itemPath, removeButtonPath);
    else this.removeButtons.delete(itemPath);
  }

  /** The button itself is still needed: it brings the item back. */
  holds(fieldPath: string): boolean {
    return [...this.removeButtons].some(
      ([itemPath, removeButtonPath]) => fieldPath.startsWith(`${itemPath}.`) && fieldPath !== removeButtonPath,
    );
  }
}
