import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { API_ENVIRONMENT, type ApiAddresses } from '@core/api/api-environment.token';
import { DynamicFormSubmitMethod } from './dynamic-form-submit-method';
import { DynamicFormsApiModule } from './dynamic-forms-api.module';
import { DynamicFormsApiService } from './dynamic-forms-api.service';

describe('DynamicFormsApiService', () => {
  let club$: BehaviorSubject<ApiAddresses>;
  let service: DynamicFormsApiService;
  let http: HttpTestingController;

  beforeEach(() => {
    club$ = new BehaviorSubject({ apiUrl: '/a', serverUrl: '' });
    TestBed.configureTestingModule({
      imports: [DynamicFormsApiModule],
      providers: [provideHttpClient(), provideHttpClientTesting(), { provide: API_ENVIRONMENT, useValue: club$ }],
    });
    service = TestBed.inject(DynamicFormsApiService);
    http = TestBed.inject(HttpTestingController);
  });

  it('asks for a form with the values to begin with', () => {
    service.getFormData('members/create/').subscribe();
    http.expectOne('/a/forms/members/create/').flush({ form: {} });

    const defaultValue = { name: 'Ščur?>' };
    service.getFormData('members/create/', { defaultValue, isPreview: true, isReadonly: true }).subscribe();
    const request = http.expectOne(({ url }) =>
      url.startsWith('/a/forms/members/create/?readonly=1&preview=1&defaults='),
    );
    const defaults = request.request.url.split('defaults=')[1];
    expect(defaults).toMatch(/^[\w%]+$/);
    const bytes = Uint8Array.from(atob(decodeURIComponent(defaults)), (character) => character.charCodeAt(0));
    expect(new TextDecoder().decode(bytes)).toBe(JSON.stringify(defaultValue));
  });

  it('stores a form once, in the club that was open', () => {
    const data = { name: 'Ann', left: undefined };
    service
      .submitForm({ formId: 'auth/member_registration', submitMethod: DynamicFormSubmitMethod.create, data })
      .subscribe();
    const { request } = http.expectOne('/a/forms/auth/member_registration');
    club$.next({ apiUrl: '/b', serverUrl: '' });
    http.expectNone('/b/forms/auth/member_registration');
    expect(request.method).toBe('POST');
    expect(JSON.parse(JSON.stringify(request.body))).toEqual({ action: 'store_data', data: { name: 'Ann' } });
  });
});
