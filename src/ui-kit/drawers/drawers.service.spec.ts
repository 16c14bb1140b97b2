import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { DrawerOpenerService } from './drawer-opener.service';
import { DrawersRegisterService } from './drawers-register.service';
import { DrawersService } from './drawers.service';

@Component({ template: '' })
class MemberDrawerComponent {}

describe('DrawersService', () => {
  it('keeps one drawer open, for as long as the page stays', async () => {
    const calls: unknown[] = [];
    let isOpen = false;
    const opener: DrawerOpenerService = {
      isDrawerOpen: () => isOpen,
      closeDrawer: () => ((isOpen = false), calls.push('close')),
      openBaseDrawer: ({ itemId }) => ((isOpen = true), calls.push(itemId)),
      openConfigurableDrawer: ({ itemId }) => ((isOpen = true), calls.push(`configured ${String(itemId)}`)),
    };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'payments', component: MemberDrawerComponent }]),
        DrawersRegisterService,
        DrawersService,
        { provide: DrawerOpenerService, useValue: opener },
      ],
    });
    const register = TestBed.inject(DrawersRegisterService);
    register.registerDrawer(27, MemberDrawerComponent);
    expect(() => register.registerDrawer(27, MemberDrawerComponent)).toThrow('Drawer already registered');

    const drawers = TestBed.inject(DrawersService);
    drawers.openDrawer(30, { itemId: 1 });
    drawers.openDrawer(27, { itemId: 2 });
    drawers.openDrawer(27, { itemId: 3, initialConfiguration: null });
    expect(calls).toEqual([2, 'close', 'configured 3']);
    await TestBed.inject(Router).navigateByUrl('/payments');
    expect(calls.at(-1)).toBe('close');
  });
});
