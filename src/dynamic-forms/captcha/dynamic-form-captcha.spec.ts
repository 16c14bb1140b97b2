import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { LocationService } from '@core/platform/location.service';
import { DynamicFormCaptchaService } from './dynamic-form-captcha.service';
import { DYNAMIC_FORMS_MODULE_CONFIGURATION } from './dynamic-forms-module-configuration.token';
import type { CaptchaService } from './load-captcha-service';

describe('DynamicFormCaptchaService', () => {
  const page = window as { grecaptcha?: CaptchaService };
  const reloadPage = vi.fn();
  const useValue = { googleRecaptchaV3Key: 'key', captchaScriptUrl: 'https://captcha.example/api.js' };

  beforeEach(() => {
    reloadPage.mockReset();
    TestBed.configureTestingModule({
      providers: [
        DynamicFormCaptchaService,
        { provide: LocationService, useValue: { reloadPage } },
        { provide: ErrorHandler, useValue: { handleError: () => undefined } },
        { provide: DYNAMIC_FORMS_MODULE_CONFIGURATION, useValue },
      ],
    });
  });

  afterEach(() => {
    delete page.grecaptcha;
    document.head.querySelectorAll('script').forEach((script) => script.remove());
  });

  const token = (type: string | null): Promise<string | undefined> => {
    const captcha = TestBed.inject(DynamicFormCaptchaService);
    captcha.init({ type });
    return firstValueFrom(captcha.execute('join'));
  };

  it('asks the service for a token, once its script is there', async () => {
    const joined = token('google_recaptcha_v3');
    const script = document.head.querySelector('script') as HTMLScriptElement;
    expect(script.src).toBe('https://captcha.example/api.js?render=key&hl=en-US');
    page.grecaptcha = {
      ready: (callback) => callback(),
      execute: (key, { action }) => Promise.resolve(`${key} ${action}`),
    };
    script.dispatchEvent(new Event('load'));
    expect(await joined).toBe('key join');
  });

  it('does without a token when there is none to be had', async () => {
    const joined = token('google_recaptcha_v3');
    document.head.querySelector('script')?.dispatchEvent(new Event('error'));
    expect(await joined).toBeUndefined();

    page.grecaptcha = { ready: (callback) => callback(), execute: () => Promise.reject(new Error('no')) };
    expect(await token('google_recaptcha_v3')).toBeUndefined();
    expect(await token('riddle')).toBeUndefined();
    expect(await token(null)).toBeUndefined();
  });

  it('waits ten seconds for the script at most', async () => {
    vi.useFakeTimers();
    const joined = token('google_recaptcha_v3');
    await vi.advanceTimersByTimeAsync(10_000);
    vi.useRealTimers();
    expect(await joined).toBeUndefined();
  });

  it.each([
    [{ type: 'google_recaptcha_v3' }, 1],
    [{ type: 'google_recaptcha_v3', onDestroy: { dangerouslyPreventPageReload: true } }, 0],
    [{ type: 'riddle' }, 0],
  ])('leaves no watcher behind: %j', (options, reloads) => {
    TestBed.inject(DynamicFormCaptchaService).init(options);
    TestBed.resetTestingModule();
    expect(reloadPage).toHaveBeenCalledTimes(reloads);
  });
});
