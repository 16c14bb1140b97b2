/**
 * The toolkit lets the focus out of a sheet for one stop at both ends. So an invisible last stop leads to the handle, which
 * is the first one.
 */
export function closeFocusCircle(sheet: HTMLElement, handle: HTMLElement): void {
  const end = document.createElement('span');
  end.tabIndex = 0;
  let isWayBack = false;
  end.addEventListener('focus', () => {
    if (!isWayBack) handle.focus();
  });
  handle.addEventListener('keydown', ({ key, shiftKey }) => {
    if (key !== 'Tab' || !shiftKey) return;
    // The browser then takes the step back from here.
    isWayBack = true;
    end.focus();
    isWayBack = false;
  });
  sheet.append(end);
}
