/*
 * Checks how the directive counts listeners before it ends a pull. A small page puts a refresher
 * inside the directive's element, and open() gives a test the directive and a pull function. That
 * function emits on the refresher's output, so no gesture is needed.
 */
import { Component, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { RefresherAction } from './refresher-action';
import { RefreshableDirective } from './refreshable.directive';
import { RefresherComponent } from './refresher.component';

@Component({
  selector: 'qor-page',
  imports: [RefreshableDirective, RefresherComponent],
  template: `<div qorRefreshable><qor-refresher /></div>`,
})
class PageComponent {
  readonly refreshable = viewChild.required(RefreshableDirective);
  readonly refresher = viewChild.required(RefresherComponent);
}

describe('RefreshableDirective', () => {
  const complete = vi.fn();

  const open = async () => {
    // The mock is shared by the tests, so calls counted in an earlier one have to go first.
    complete.mockReset();
    const fixture = TestBed.createComponent(PageComponent);
    await fixture.whenStable();
    const { refreshable, refresher } = fixture.componentInstance;
    return { refreshable: refreshable(), pull: () => refresher().refresh.emit({ complete }) };
  };

  it('ends the pull when the last listener has reloaded', async () => {
    const { refreshable, pull } = await open();
    const actions: RefresherAction[] = [];
    for (let listener = 0; listener < 3; listener++) refreshable.refresh$.subscribe((action) => actions.push(action));
    // The count goes from 1 to 4 while three listeners are told, and is 3 afterwards; two
    // completions leave 1, the last 0. The second round shows that nothing is left over from the
    // first.
    for (let round = 1; round <= 2; round++) {
      pull();
      const [first, second, third] = actions.splice(0);
      third.complete();
      first.complete();
      expect(complete).toHaveBeenCalledTimes(round - 1);
      second.complete();
      expect(complete).toHaveBeenCalledTimes(round);
    }
  });

  it('waits for the others when one has nothing to reload', async () => {
    const { refreshable, pull } = await open();
    let slow: RefresherAction | undefined;
    // Completes while the pull is still being handed out. The directive's own hold keeps the count
    // at 1 here; without it, the pull would end before the second listener is told.
    refreshable.refresh$.subscribe((action) => action.complete());
    refreshable.refresh$.subscribe((action) => (slow = action));
    pull();
    expect(complete).not.toHaveBeenCalled();
    slow?.complete();
    expect(complete).toHaveBeenCalledTimes(1);
  });

  it('tells silent listeners, who end nothing', async () => {
    const { refreshable, pull } = await open();
    const told = vi.fn();
    refreshable.refreshSilent$.subscribe(told);
    // No action is handed out, so served stays 0 and the directive drops its own hold without
    // completing the pull.
    pull();
    expect(told).toHaveBeenCalledTimes(1);
    expect(complete).not.toHaveBeenCalled();
  });
});
