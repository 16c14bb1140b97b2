import { AsyncPipe } from '@angular/common';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, NG_VALUE_ACCESSOR, ReactiveFormsModule, Validators } from '@angular/forms';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { markFormAsValidated } from '@forms/validation/mark-form-as-validated';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';
import { VersatileButtonComponent } from '@kit/button/versatile-button.component';
import { DROPDOWN_INITIALIZERS } from '@kit/dropdown/dropdown-initializers.token';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { EMPTY } from 'rxjs';
import type { ReplicatedValue } from './base-versatile-replicated-value-control.component';
import { DynamicReplicatedValueControlShellComponent } from './dynamic-replicated-value-control-shell.component';
import { DynamicReplicatedValueControlComponent } from './dynamic-replicated-value-control.component';
import { errorsOfReplication } from './errors-of-replication';
import type { ReplicationDefinition } from './replication-definition';

const define = (id: string, isDefault = false): ReplicationDefinition => ({
  replicationId: id,
  name: id,
  shortName: id.toUpperCase(),
  isDefault,
});
const [CS, EN] = [define('cs'), define('en')];

/** Says what is wrong with its version as soon as it should be seen. */
@Component({
  selector: 'qor-test-version',
  imports: [AsyncPipe],
  template: `
    <input #input [value]="(value$ | async) ?? ''" (blur)="handleBlur()" (input)="handleModelChange(input.value)" />
    @if (isControlInvalid$ | async) {
      <em>{{ errors }}</em>
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: VersionComponent, multi: true }],
})
class VersionComponent extends BaseVersatileFormControl<string> {
  get errors(): string {
    return Object.keys(this.ngControl?.control?.errors ?? {}).join();
  }
}

@Component({ template: '<ng-content />' })
class TestButtonComponent extends VersatileButtonComponent {
  protected focusHandler(): void {
    return;
  }
}

@Component({
  imports: [DynamicReplicatedValueControlShellComponent, ReactiveFormsModule],
  template: `
    <qor-dynamic-replicated-value-control
      [formControl]="control"
      [replicatedDynamicControlComponentConfiguration]="version"
      [replicationDefinitions]="languages()"
      [selectedReplication]="language()"
      (selectedReplicationChange)="selections.push($event)"
    />
  `,
})
class PageComponent {
  readonly languages = signal<readonly ReplicationDefinition[]>([CS, EN]);
  readonly language = signal<string | undefined>(undefined);
  readonly selections: (string | undefined)[] = [];
  readonly version = { component: VersionComponent };
  readonly control = new FormControl<ReplicatedValue | null>(null, Validators.required);
}

describe('a value in several languages', () => {
  async function openPage(prepare: (page: PageComponent) => void = () => undefined) {
    const dropdown = {
      setItems: () => undefined,
      dropdown$: EMPTY,
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: DROPDOWN_INITIALIZERS, useValue: { click: () => dropdown } },
        {
          provide: VERSATILE_COMPONENTS_DEFINITIONS,
          useValue: { [VersatileKind.button]: async () => ({ component: TestButtonComponent }) },
        },
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
        {
          provide: VERSATILE_FORM_CONTROL_DEFINITIONS,
          useValue: {
            [FormControlKind.dynamicReplicatedValue]: async () => ({
              component: DynamicReplicatedValueControlComponent,
            }),
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    const page = fixture.componentInstance;
    const host = fixture.nativeElement as HTMLElement;
    prepare(page);
    const settle = async (): Promise<void> => {
      for (let pass = 0; pass < 4; pass++) {
        await fixture.whenStable();
        await new Promise((resolve) => setTimeout(resolve, 5));
      }
    };
    const inputs = () => [...host.querySelectorAll('input')];
    const type = (position: number, text: string) => {
      const input = inputs()[position];
      input.value = text;
      input.dispatchEvent(new Event('input'));
      input.dispatchEvent(new Event('blur'));
    };
    const shown = () => [...host.querySelectorAll<HTMLElement>('.control > div')].findIndex(({ hidden }) => !hidden);
    const messages = () => [...host.querySelectorAll('em')].map(({ textContent }) => textContent);
    await settle();
    return { page, settle, inputs, type, shown, messages };
  }

  it('waits for its languages, keeps what was written before, and drops languages that are gone', async () => {
    const { page, settle, inputs, shown } = await openPage(({ languages, language, control }) => {
      languages.set([]);
      language.set('en');
      control.setValue({ cs: 'Tábor', en: 'Camp', de: 'Lager' });
    });
    expect(page.control.value).toHaveProperty('de');
    page.languages.set([CS, EN]);
    await settle();
    expect(inputs().map(({ value }) => value)).toEqual(['Tábor', 'Camp']);
    expect(page.control.value).toEqual({ cs: 'Tábor', en: 'Camp' });
    expect(page.control.touched).toBe(false);
    expect(shown()).toBe(1);
  });

  it.each([
    [undefined, [CS, EN], 'cs'],
    [undefined, [CS, define('en', true)], 'en'],
    ['de', [CS, EN], 'cs'],
    ['en', [CS, EN], 'en'],
    ['en', [], undefined],
  ])('asked for %s it shows, and names, one that exists', async (language, languages, expected) => {
    const { page } = await openPage((prepared) => {
      prepared.language.set(language);
      prepared.languages.set(languages);
    });
    expect(page.selections.at(-1)).toBe(expected);
  });

  it('gives the form all languages as soon as one is left', async () => {
    const { page, type } = await openPage();
    type(1, 'Camp');
    expect(page.control.value).toEqual({ cs: null, en: 'Camp' });
    expect(page.control.touched).toBe(true);
    page.control.setValue({ cs: 'Tábor', en: null });
    type(0, '');
    expect(page.control.value).toEqual({ cs: '', en: null });
  });

  it('shows in each language what is wrong with the whole', async () => {
    const { page, settle, type, messages } = await openPage();
    expect(messages()).toEqual([]);
    markFormAsValidated(page.control);
    await settle();
    expect(messages()).toEqual(['required', 'required']);
    type(0, 'Tábor');
    await settle();
    expect(messages()).toEqual(['required']);
    page.control.setErrors({ [ValidatorErrorKey.apiValidationError]: 'Taken' });
    await settle();
    expect(messages()[0]).toBe(ValidatorErrorKey.apiValidationError);
  });

  it.each([
    ['Taken', 'Taken'],
    [{ message: 'Check it', languages: { en: 'Too short' } }, 'Too short'],
    [{ message: 'Check it', languages: { cs: 'Krátké' } }, 'Check it'],
    [{ message: 'Check it' }, 'Check it'],
  ])('reads from %j for English: %s', (message, expected) => {
    const errors = errorsOfReplication({ [ValidatorErrorKey.apiValidationError]: message }, 'en');
    expect(errors).toEqual({ [ValidatorErrorKey.apiValidationError]: expected });
  });
});
