type ToolkitElement = HTMLElement & { getInputElement?: () => Promise<HTMLElement> };

/**
 * What assistive technology meets: the native field in a toolkit input, else the element itself. The toolkit writes
 * attributes of its own when it draws an element for the first time, so others have to wait for that.
 */
export async function drawnField(element: ToolkitElement): Promise<HTMLElement> {
  if (element.getInputElement) return element.getInputElement();
  while (element.localName.startsWith('ion-') && element.isConnected && !element.classList.contains('hydrated')) {
    await new Promise((resolve) => requestAnimationFrame(resolve));
  }
  return element;
}
