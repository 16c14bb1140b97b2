import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { FileDownloadService } from '@core/platform/file-download.service';
import { ImageFitMode } from '../image-fit-mode';
import { isUploadSuccessEvent } from '../upload-event';
import { DownloadsApiService } from './downloads-api.service';
import { FilesApiModule } from './files-api.module';
import { FilesApiService } from './files-api.service';
import { ImagesApiModule } from './images-api.module';
import { ImagesApiService } from './images-api.service';
import { PreviewApiService } from './preview-api.service';

describe('files and images', () => {
  let http: HttpTestingController;
  const downloadFromLink = vi.fn(() => of(undefined));

  beforeEach(() => {
    TestBed.configureTestingModule({
      imports: [FilesApiModule, ImagesApiModule],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: FileDownloadService, useValue: { downloadFromLink } },
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: '/api/v2', serverUrl: '/server' }) },
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  afterEach(() => http.verify());

  const announced = { size: 3, filename: 'a.pdf', mime_type: 'application/pdf' };

  it('announces a file and reads where its content goes', async () => {
    const created = firstValueFrom(TestBed.inject(FilesApiService).create(announced, true));
    const request = http.expectOne({ method: 'POST', url: '/api/v2/files' });
    expect(request.request.headers.has('X-Skip-StatusCodeInterceptor')).toBe(true);
    request.flush({ file_id: 5, mime_type: 'application/pdf' }, { headers: { Location: '/api/v2/uploads/x' } });

    expect(await created).toEqual({ file_id: 5, mime_type: 'application/pdf', uploadUrl: '/api/v2/uploads/x' });
  });

  it('fails when the gateway names no address for the content', async () => {
    const created = firstValueFrom(TestBed.inject(FilesApiService).create(announced));
    http.expectOne('/api/v2/files').flush({ file_id: 5 });
    await expect(created).rejects.toThrow();
  });

  it.each([
    ['files.example.org', 'https://files.example.org/d/1'],
    ['club-a.localhost:4200', 'http://club-a.localhost:4200/d/1'],
  ])('hands over a download from %s', async (download_domain, link) => {
    const done = firstValueFrom(TestBed.inject(DownloadsApiService).downloadFile(7));
    const answer = { download_domain, download_url: '/d/1', filename: 'a.pdf', mime_type: 'application/pdf' };
    http.expectOne('/api/v2/downloads').flush(answer);
    await done;
    expect(downloadFromLink).toHaveBeenLastCalledWith(link, { fileName: 'a.pdf', mimeType: 'application/pdf' });
  });

  it.each([null, {}])('fetches nothing when the gateway answers %o to a download', async (answer) => {
    downloadFromLink.mockClear();
    const done = firstValueFrom(TestBed.inject(DownloadsApiService).downloadFile(7));
    http.expectOne('/api/v2/downloads').flush(answer);
    await expect(done).rejects.toThrow('names no address');
    expect(downloadFromLink).not.toHaveBeenCalled();
  });

  it('finds previews under the server address of the club', async () => {
    const preview = firstValueFrom(TestBed.inject(PreviewApiService).getPreviewLink(7));
    const answer = { preview_url: 'https://x.example.org/server/file-previews/ab/12', mime_type: 'image/png' };
    http.expectOne('/api/v2/file-previews').flush(answer);
    expect(await preview).toEqual({ previewLink: '/server/file-previews/ab/12', mimeType: 'image/png' });
  });

  it('asks for pictures in a size and lets the caller deal with missing ones', async () => {
    const images = TestBed.inject(ImagesApiService);
    const image = firstValueFrom(images.getImage(3, ImageFitMode.resize, { width: 64, height: 48 }));
    const request = http.expectOne('/api/v2/images/3?resize=64x48');
    expect(request.request.headers.has('X-Skip-ErrorNotFoundInterceptor')).toBe(true);
    request.flush({ id: 3, mime_type: 'image/png', content: 'AAAA' });

    expect((await image).srcValue).toBe('data:image/png;base64, AAAA');
    await expect(firstValueFrom(images.getImage(null))).rejects.toThrow('no id specified');
  });

  it('uploads a picture under its name', () => {
    const file = new File(['x'], 'summer photo.png', { type: 'image/png' });
    const events: unknown[] = [];
    TestBed.inject(ImagesApiService)
      .uploadImageWithEvents(file, [], true)
      .subscribe((event) => events.push(event));
    const request = http.expectOne({ method: 'POST', url: '/api/v2/images?only=id' });
    expect(request.request.headers.get('X-Image-Name')).toBe('summer%20photo');
    request.flush({ id: 9 });

    expect(events.find(isUploadSuccessEvent)).toMatchObject({ body: { id: 9 }, meta: { fileId: 9 } });
  });
});
