import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule } from '@angular/forms';
import { BehaviorSubject, of } from 'rxjs';
import { ViewportService } from '@core/platform/viewport.service';
import { ButtonComponent } from '@kit/button/button.component';
import { VersatileButtonComponent } from '@kit/button/versatile-button.component';
import { LinkComponent } from '@kit/link/link.component';
import { TOOLTIP_INITIALIZER } from '@kit/tooltip/tooltip-initializer.token';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { AuthService } from '@session/auth.service';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import {
  PERMISSIONED_DIRECTIVE_RESULT$,
  type PermissionedResult,
} from '@session/permissions/permissioned-result.token';
import { IsAdminDirective } from './is-admin.directive';
import { PermissionedBoundControlDirective } from './permissioned-bound-control.directive';
import { PermissionedButtonDirective } from './permissioned-button.directive';
import { PermissionedLinkDirective } from './permissioned-link.directive';

const REFUSED = { disabledReason: 'Too late' };

@Component({ selector: 'qor-plain-button', template: '' })
class PlainButtonComponent extends VersatileButtonComponent {
  protected focusHandler = vi.fn();
}

@Component({
  selector: 'qor-page',
  imports: [
    ButtonComponent,
    FormsModule,
    IsAdminDirective,
    LinkComponent,
    PermissionedBoundControlDirective,
    PermissionedButtonDirective,
    PermissionedLinkDirective,
  ],
  template: `
    <qor-button qorPermissionedButton [isDisabled]="isDisabled()">Pay</qor-button>
    <qor-link qorPermissionedLink [isDisabled]="isDisabled()">Pay</qor-link>
    <input
      type="checkbox"
      [disabled]="isDisabled()"
      [ngModel]="true"
      [qorPermissionedBoundControl]="{ object: {}, permission: permission() }"
      (ngModelChange)="changed()"
    />
    <p *qorIsAdmin>For administrators</p>
  `,
})
class PageComponent {
  readonly isDisabled = input(false);
  readonly permission = input('write');
  readonly changed = vi.fn();
}

describe('Permission directives', () => {
  const open = async () => {
    const result$ = new BehaviorSubject<PermissionedResult>(null);
    const isAdmin$ = new BehaviorSubject(true);
    const setContent = vi.fn();
    const tooltip = { setContent, hide: vi.fn(), setPlacement: vi.fn(), destroy: vi.fn() };
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch })],
      providers: [
        { provide: PERMISSIONED_DIRECTIVE_RESULT$, useValue: result$ },
        { provide: ViewportService, useValue: { getViewportData: () => ({ width: 390 }) } },
        { provide: TOOLTIP_INITIALIZER, useValue: { hover: () => tooltip } },
        {
          provide: VERSATILE_COMPONENTS_DEFINITIONS,
          useValue: [() => Promise.resolve({ component: PlainButtonComponent })],
        },
        { provide: AuthService, useValue: { isUserAdmin: () => isAdmin$ } },
        {
          provide: ObjectsPermissionsService,
          useValue: {
            getPermissionResult: ({ permission }: { permission: string }) => permission === 'write' || of(REFUSED),
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    const page = fixture.nativeElement as HTMLElement;
    const settle = async () => {
      await fixture.whenStable();
      await new Promise((resolve) => setTimeout(resolve, 2));
      await fixture.whenStable();
    };
    await settle();
    const isDisabled = () => ({
      button: !!page.querySelector('qor-button.disabled'),
      link: !!page.querySelector('qor-link[aria-disabled]'),
    });
    const set = async (name: string, value: unknown) => {
      fixture.componentRef.setInput(name, value);
      await settle();
    };
    return { fixture, page, result$, isAdmin$, setContent, settle, set, isDisabled };
  };

  it('show the answer on buttons and links, below what the page has decided', async () => {
    const { result$, settle, set, isDisabled, setContent } = await open();
    const everything = { button: true, link: true };
    const nothing = { button: false, link: false };
    expect(isDisabled()).toEqual(nothing);

    result$.next(REFUSED);
    await settle();
    expect(isDisabled()).toEqual(everything);
    expect(setContent).toHaveBeenLastCalledWith('Too late');

    await set('isDisabled', true);
    expect(setContent).toHaveBeenLastCalledWith(null);
    result$.next(true);
    await settle();
    expect(isDisabled()).toEqual(everything);

    await set('isDisabled', false);
    expect(isDisabled()).toEqual(nothing);
  });

  it('disable a bound control without telling the form of a change', async () => {
    const { fixture, page, set } = await open();
    const box = page.querySelector('input');
    expect(box?.disabled).toBe(false);
    await set('permission', 'delete');
    expect(box?.disabled).toBe(true);
    await set('permission', 'write');
    expect(box?.disabled).toBe(false);
    await set('isDisabled', true);
    expect(box?.disabled).toBe(true);
    expect(fixture.componentInstance.changed).not.toHaveBeenCalled();
  });

  it('take the block from someone who is no administrator any more', async () => {
    const { page, isAdmin$ } = await open();
    expect(page.textContent).toContain('For administrators');
    isAdmin$.next(false);
    expect(page.textContent).not.toContain('For administrators');
  });
});
