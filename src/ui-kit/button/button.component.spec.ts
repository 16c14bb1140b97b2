import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { ButtonComponent } from './button.component';

@Component({
  imports: [ButtonComponent],
  template: `<qor-button [isDisabled]="isDisabled()" [isLoading]="isLoading()" (click)="save()">Save</qor-button>`,
})
class PageComponent {
  readonly isDisabled = signal(false);
  readonly isLoading = signal(false);
  readonly save = vi.fn();
}

describe('qor-button', () => {
  it('keeps clicks from the page while it is disabled or loading, even before its code has arrived', () => {
    TestBed.configureTestingModule({
      providers: [
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
        { provide: VERSATILE_COMPONENTS_DEFINITIONS, useValue: [() => new Promise(() => undefined)] },
      ],
    });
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
