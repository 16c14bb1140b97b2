import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { firstValueFrom, of } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { ExtraTranslationsVariablesService } from './extra-translations-variables.service';
import { HttpAcceptLanguageHeaderService } from './http-accept-language-header.service';
import { I18nService } from './i18n.service';
import { LanguageId } from './language-id';
import { TouchI18nDataAccessService } from './touch-i18n-data-access.service';
import { TouchLocaleIdResolverService } from './touch-locale-id-resolver.service';
import { TranslationsRootModule } from './translations-root.module';

const KEY = 'IonI18nService::UserPreferredLanguageId';

describe('I18nService', () => {
  const preferences = new Map<string, string>();
  const handleError = vi.fn();

  beforeEach(() => {
    preferences.clear();
    handleError.mockClear();
    TestBed.configureTestingModule({
      providers: [
        TranslationsRootModule.forRoot().providers ?? [],
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: ErrorHandler, useValue: { handleError } },
        {
          provide: KeyValueStorageService,
          useValue: {
            get$: (key: string) => of(preferences.get(key) ?? null),
            set$: (key: string, value: string) => of(void preferences.set(key, value)),
            remove$: (key: string) => of(void preferences.delete(key)),
          },
        },
      ],
    });
  });

  afterEach(() => vi.restoreAllMocks());

  const speakingDevice = (language: string): void => {
    vi.spyOn(navigator, 'language', 'get').mockReturnValue(language);
  };

  async function start(files: Record<string, Record<string, string>>): Promise<TranslocoService> {
    const started = firstValueFrom(TestBed.inject(I18nService).init());
    const http = TestBed.inject(HttpTestingController);
    for (const [name, texts] of Object.entries(files)) {
      const request = await vi.waitFor(() => http.expectOne(`/assets/i18n/${name}.json`));
      expect(request.request.headers.keys()).toEqual([]);
      request.flush(texts);
    }
    await started;
    http.verify();
    return TestBed.inject(TranslocoService);
  }

  it.each([
    { stored: 'ru', device: 'de-DE', language: 'ru' },
    { stored: 'xx', device: 'de-DE', language: 'de' },
    { stored: null, device: 'sl', language: 'sl' },
    { stored: null, device: 'fr-FR', language: 'en' },
  ])('speaks $language when $stored is stored on a device in $device', async ({ stored, device, language }) => {
    speakingDevice(device);
    if (stored) preferences.set(KEY, stored);

    expect(await firstValueFrom(TestBed.inject(TouchLocaleIdResolverService).getLanguageId())).toBe(language);
    expect(preferences.get(KEY)).toBe(stored === language ? stored : undefined);
  });

  it('loads each file once and shows English where a text is missing', async () => {
    speakingDevice('cs');
    const transloco = await start({ cs: { 'a.b/c.val': 'Ahoj' }, en: { 'a.b/c.val': 'Hello', 'a.b/d.val': 'Bye' } });

    expect(transloco.translate('a.b/c.val')).toBe('Ahoj');
    expect(transloco.translate('a.b/d.val')).toBe('Bye');
    expect(document.documentElement.lang).toBe('cs');
  });

  it('keeps its language until the next start', async () => {
    speakingDevice('en');
    await start({ en: {} });
    await firstValueFrom(TestBed.inject(TouchLocaleIdResolverService).storeLanguageId(LanguageId.polish));

    const i18n = TestBed.inject(I18nService);
    expect(preferences.get(KEY)).toBe('pl');
    expect((await firstValueFrom(i18n.languages$)).languageId).toBe('en');
  });

  it('offers the languages, and tells and changes the choice', async () => {
    speakingDevice('en');
    await start({ en: { 'shared/labels.use_device_language.val': 'Default by device' } });
    const languages = TestBed.inject(TouchI18nDataAccessService);
    const byDevice = { name: 'Default by device', languageId: null };

    expect(languages.getAvailableLanguages()).toHaveLength(8);
    expect(languages.getAvailableLanguages()[0]).toEqual(byDevice);
    expect(await firstValueFrom(languages.getStoredPreferredLanguage())).toEqual(byDevice);
    await firstValueFrom(languages.storePreferredLanguage(LanguageId.czech));
    expect(await firstValueFrom(languages.getStoredPreferredLanguage())).toEqual({ name: 'Čeština', languageId: 'cs' });
    await firstValueFrom(languages.storePreferredLanguage(null));
    expect(preferences.size).toBe(0);
  });

  it.each([
    ['cs', 'cs,en;q=0.5'],
    ['en', 'en'],
  ])('asks the gateway for answers in %s', async (device, header) => {
    speakingDevice(device);
    const service = TestBed.inject(HttpAcceptLanguageHeaderService);
    expect(await firstValueFrom(service.getHttpAcceptLanguageHeader())).toBe(header);
  });

  it('fails when a file cannot be loaded', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    speakingDevice('en');
    const started = firstValueFrom(TestBed.inject(I18nService).init());
    started.catch(() => undefined);
    const http = TestBed.inject(HttpTestingController);
    for (let attempt = 0; attempt < 3; attempt++) {
      const request = await vi.waitFor(() => http.expectOne('/assets/i18n/en.json'));
      request.flush('', { status: 404, statusText: 'Not Found' });
    }
    await expect(started).rejects.toThrow();
  });

  it('fills texts with the parameters and the variables of the club, which win', async () => {
    speakingDevice('en');
    const transloco = await start({
      en: {
        plural: '{count, plural, one {# event} other {# events}} for {name}',
        nested: '{clubName, select, null {} other {{clubName}}}',
        broken: '{count, plural, one {x}',
      },
    });
    const variables = TestBed.inject(ExtraTranslationsVariablesService);

    expect(transloco.translate('plural', { count: 2, name: '{x}' })).toBe('2 events for {x}');
    variables.setExtraTranslationsVariables({ clubName: 'FC Riverside' });
    expect(transloco.translate('nested', { clubName: 'Other' })).toBe('FC Riverside');
    variables.setExtraTranslationsVariables({ clubName: 'null' });
    expect(transloco.translate('nested')).toBe('');
  });

  it('shows a text that does not parse as it stands, and reports it', async () => {
    speakingDevice('en');
    const value = '{count, plural, one {x}';
    const transloco = await start({ en: { broken: value } });

    expect(transloco.translate('broken', { count: 1 })).toBe(value);
    expect(handleError).toHaveBeenCalledWith(
      expect.objectContaining({
        name: 'TranslationTranspileError',
        extra: expect.objectContaining({ translationKey: 'broken', translationValue: value }),
      }),
    );
  });
});
