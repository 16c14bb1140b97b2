import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { GraphicsService } from './graphics.service';

const SHARED = '/assets/graphics/first.json';

describe('GraphicsService', () => {
  let graphics: GraphicsService;
  let http: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    graphics = TestBed.inject(GraphicsService);
    http = TestBed.inject(HttpTestingController);
  });

  const load = async (name: string): Promise<string> => {
    const drawing = (await firstValueFrom(graphics.load('icons', name))) as Record<string, string> | null;
    return Object.values(drawing ?? {}).join();
  };
  const answerAlone = (name: string): void =>
    http.expectOne(`/assets/graphics/icons/${name}.svg`).flush('<svg id="own"></svg>');

  it('asks once for what the first pages show, and by itself for what an older file lacks', async () => {
    const [search, filter] = [load('search'), load('filter')];
    http.expectOne(SHARED).flush({ 'icons/search': '<svg id="shared"><script>1</script></svg>' });
    answerAlone('filter');
    expect(await search).toBe('<svg id="shared"></svg>');
    expect(await filter).toBe('<svg id="own"></svg>');
    http.verify();
  });

  it('does without the shared file', async () => {
    const search = load('search');
    http.expectOne(SHARED).flush('Sign in to the network of the hall.', { status: 511, statusText: 'Portal' });
    answerAlone('search');
    expect(await search).toBe('<svg id="own"></svg>');
  });
});
