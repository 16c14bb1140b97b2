import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { type Navigation, Router } from '@angular/router';
import { IS_INTERNAL_SYSTEM_NAVIGATION } from '@core/pages/is-internal-system-navigation';
import { SafelyDeactivatedFormsService } from './safely-deactivated-forms.service';

describe('SafelyDeactivatedFormsService', () => {
  let navigation: Partial<Navigation> | null = null;
  const router = { url: '/profile', currentNavigation: () => navigation };
  let forms: SafelyDeactivatedFormsService;

  beforeEach(() => {
    navigation = null;
    TestBed.configureTestingModule({
      providers: [SafelyDeactivatedFormsService, { provide: Router, useValue: router }],
    });
    forms = TestBed.inject(SafelyDeactivatedFormsService);
  });

  const register = (id: string | null, touched: boolean) => {
    const form = { form: new FormControl(''), getId: () => id };
    if (touched) form.form.markAsTouched();
    forms.registerForm(form);
    return form;
  };

  it('asks the named dialog, or all forms', () => {
    expect([forms.canDeactivate(), forms.canDeactivate('a')]).toEqual([true, true]);
    const form = register('b', true);
    register('a', false);
    expect([forms.canDeactivate(), forms.canDeactivate('a'), forms.canDeactivate('b')]).toEqual([false, true, false]);
    expect([forms.getFormComponent('b'), forms.getFormComponent()]).toEqual([form, null]);
    forms.unregisterForm(form);
    expect(forms.canDeactivate()).toBe(true);
  });

  it('asks about the words of a page nowhere else, and of a dialog everywhere', () => {
    register(null, true);
    forms.leavePage();
    router.url = '/events';
    expect([forms.canDeactivate(), forms.hasInput()]).toEqual([true, false]);
    router.url = '/profile?tab=data';
    expect([forms.canDeactivate(), forms.hasInput()]).toEqual([false, true]);

    register('dialog', true);
    forms.leavePage();
    router.url = '/events';
    expect(forms.canDeactivate()).toBe(false);
  });

  it.each<[string, Partial<Navigation>, boolean]>([
    ['a redirect of the app', { trigger: 'imperative', extras: { replaceUrl: true } }, true],
    ['its own way', { trigger: 'imperative', extras: { state: { [IS_INTERNAL_SYSTEM_NAVIGATION]: true } } }, true],
    ['a tapped link', { trigger: 'imperative', extras: {} }, false],
    ['a step back', { trigger: 'popstate', extras: { replaceUrl: true } }, false],
  ])('lets %s pass over a touched form: %s', (_name, current, isAllowed) => {
    register(null, true);
    navigation = current;
    expect(forms.canDeactivate()).toBe(isAllowed);
  });

  it('takes the focus away first, for fields that count when they are left', () => {
    const field = document.body.appendChild(document.createElement('input'));
    const form = register(null, false);
    field.addEventListener('blur', () => form.form.markAsTouched());
    field.focus();
    expect(forms.hasInput()).toBe(true);
    expect(forms.canDeactivate()).toBe(false);
    field.remove();
  });
});
