import { Component, ViewChild, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { ButtonComponent } from './button.component';
import { VersatileButtonComponent } from './versatile-button.component';

@Component({
  imports: [ButtonComponent],
  template: `<qor-button [isDisabled]="isDisabled()" [isLoading]="isLoading()" (click)="save()">Save</qor-button>`,
})
class PageComponent {
  readonly isDisabled = signal(false);
  readonly isLoading = signal(false);
  readonly save = vi.fn();

  @ViewChild(ButtonComponent) readonly button!: ButtonComponent;
}

@Component({ template: '' })
class LookComponent extends VersatileButtonComponent {
  static readonly focused = vi.fn();

  protected focusHandler(): void {
    LookComponent.focused();
  }
}

describe('qor-button', () => {
  let arrive: () => void;

  beforeEach(() => {
    const code = new Promise((resolve) => (arrive = () => resolve({ component: LookComponent })));
    TestBed.configureTestingModule({
      providers: [
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
        { provide: VERSATILE_COMPONENTS_DEFINITIONS, useValue: [() => code] },
      ],
    });
  });

  it('takes the focus once its code has arrived', async () => {
    const fixture = TestBed.createComponent(PageComponent);
    fixture.detectChanges();
    fixture.componentInstance.button.focus();
    await new Promise((resolve) => setTimeout(resolve, 5));
    expect(LookComponent.focused).not.toHaveBeenCalled();
    arrive();
    await vi.waitFor(() => expect(LookComponent.focused).toHaveBeenCalledOnce());
  });

  it('keeps clicks from the page while it is disabled or loading, even before its code has arrived', () => {
    const fixture = TestBed.createComponent(PageComponent);
    const { save, isDisabled, isLoading } = fixture.componentInstance;
    const button = (fixture.nativeElement as HTMLElement).querySelector('qor-button') as HTMLElement;
    const click = (): void => {
      fixture.detectChanges();
      button.click();
    };
    isDisabled.set(true);
    click();
    expect(button.classList).toContain('disabled');
    isDisabled.set(false);
    isLoading.set(true);
    click();
    expect(save).not.toHaveBeenCalled();
    isLoading.set(false);
    click();
    expect(save).toHaveBeenCalledOnce();
  });
});
