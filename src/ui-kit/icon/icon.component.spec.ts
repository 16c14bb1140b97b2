import { type HttpInterceptorFn, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { IconComponent } from './icon.component';

describe('IconComponent', () => {
  const addHeader: HttpInterceptorFn = (request, next) => next(request.clone({ setHeaders: { club: '1' } }));
  let fixture: ComponentFixture<IconComponent>;
  let http: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideHttpClient(withInterceptors([addHeader])), provideHttpClientTesting()],
    });
    http = TestBed.inject(HttpTestingController);
    fixture = TestBed.createComponent(IconComponent);
  });

  const set = async (inputs: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };
  const request = (name: string) => http.expectOne(`/assets/graphics/icons/${name}.svg`);
  const answer = async (name: string) => {
    request(name).flush(`<svg id="${name}"></svg>`);
    await fixture.whenStable();
  };
  const host = () => fixture.nativeElement as HTMLElement;
  const shown = () => host().querySelector('svg')?.id;
  const box = () => {
    const { width, height } = host().querySelector<HTMLElement>('.icon')?.style ?? {};
    return `${width} ${height}`;
  };

  it('draws the file of its name, asked for without the headers of the app', async () => {
    await set({ icon: 'add' });
    const file = request('add');
    expect(file.request.headers.keys()).not.toContain('club');
    file.flush('<svg id="add"><script>alert(1)</script></svg>');
    await fixture.whenStable();
    expect(shown()).toBe('add');
    expect(host().querySelector('script')).toBeNull();
  });

  it.each([
    [{}, '100% 100%'],
    [{ width: null }, '24px 24px'],
    [{ width: '16px' }, '16px 16px'],
    [{ width: '4px', height: '10px' }, '4px 10px'],
  ])('sizes its box by %j', async (inputs, expected) => {
    await set({ icon: 'add', ...inputs });
    await answer('add');
    expect(box()).toBe(expected);
  });

  it('keeps the previous drawing until the latest one has come', async () => {
    await set({ icon: 'add' });
    await answer('add');
    await set({ icon: 'close' });
    const superseded = request('close');
    await set({ icon: 'check' });
    expect(superseded.cancelled).toBe(true);
    expect(shown()).toBe('add');
    await answer('check');
    expect(shown()).toBe('check');
  });

  it('is empty without a name and without a file', async () => {
    await set({ icon: 'add' });
    await answer('add');
    await set({ icon: 'missing' });
    request('missing').flush('', { status: 404, statusText: 'Not Found' });
    await fixture.whenStable();
    expect(host().querySelector('.icon')).toBeNull();
    await set({ icon: '' });
    http.verify();
  });
});
