import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { touchFormControlDefinitions } from '@forms/controls/definitions/touch-form-control-definitions';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { IonUiRootModule } from '@kit/ion-ui-root/ion-ui-root.module';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { InvitationType } from '../records/invitation-type';
import { type AgeSettings, InvitationEmailFormComponent } from './invitation-email-form.component';

const { User, Representative } = InvitationType;

describe('InvitationEmailFormComponent', () => {
  async function show(type: InvitationType | null, ageSettings: AgeSettings | null) {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch }), IonUiRootModule.forRoot()],
      providers: [
        provideI18nTesting(),
        { provide: VERSATILE_FORM_CONTROL_DEFINITIONS, useValue: touchFormControlDefinitions },
      ],
    });
    const fixture = TestBed.createComponent(InvitationEmailFormComponent);
    fixture.componentRef.setInput('defaults', { email: 'ann@example.org', type });
    fixture.componentRef.setInput('ageSettings', ageSettings);
    await fixture.whenStable();
    const form = fixture.nativeElement as HTMLElement;
    return {
      form: fixture.componentInstance,
      look: async () => {
        await fixture.whenStable();
        return { hasChoice: !!form.querySelector('.types'), isWarned: !!form.querySelector('qor-alert') };
      },
    };
  }

  it.each([
    ['a child of 14 where 18 counts', null, { memberAge: 14, clubDataCheckAge: 18 }, Representative, true, true],
    ['a grown-up', null, { memberAge: 18, clubDataCheckAge: 18 }, User, true, false],
    ['a child in a club without such a rule', null, { memberAge: 14, clubDataCheckAge: 0 }, User, true, false],
    ['somebody of unknown age', null, { memberAge: null, clubDataCheckAge: 18 }, User, true, false],
    ['a representative', Representative, { memberAge: 14, clubDataCheckAge: 18 }, Representative, false, true],
  ])('starts for %s', async (_, type, ageSettings, chosen, hasChoice, isWarnedAsMember) => {
    const { form, look } = await show(type, ageSettings);
    expect(form.form.value).toEqual({ email: 'ann@example.org', type: chosen });
    expect(await look()).toEqual({ hasChoice, isWarned: false });
    form.handleTypeButtonClick(User);
    expect(await look()).toEqual({ hasChoice, isWarned: isWarnedAsMember });
  });

  it('takes what was typed until the invitation says otherwise', async () => {
    const { form } = await show(null, null);
    const values: unknown[] = [];
    form.formSubmit.subscribe((value) => values.push(value));
    form.form.patchValue({ email: 'no address' });
    form.submitForm();
    form.form.patchValue({ email: 'eve@example.org' });
    form.submitForm();
    form.submitForm();
    expect(values).toEqual([{ email: 'eve@example.org', type: User }]);
    expect(form.isLoadingSignal()).toBe(true);
    form.stopLoading();
    form.submitForm();
    expect(values).toHaveLength(2);
  });
});
