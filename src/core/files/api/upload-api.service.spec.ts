import { HttpEventType, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, type TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EMPTY, catchError, of, throwError } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { type UploadEvent, UploadEventType, isUploadFailedEvent } from '../upload-event';
import { UploadApiService } from './upload-api.service';

const MB = 1_048_576;
const ADDRESS = '/api/v2/uploads/abc';

describe('UploadApiService', () => {
  let http: HttpTestingController;
  let events: UploadEvent[];

  beforeEach(() => {
    events = [];
    TestBed.configureTestingModule({
      providers: [
        UploadApiService,
        // The app's interceptors show a refusal to the user and end the request in silence.
        provideHttpClient(
          withInterceptors([
            (request, next) =>
              next(request).pipe(catchError((error) => (error.status === 409 ? EMPTY : throwError(() => error)))),
          ]),
        ),
        provideHttpClientTesting(),
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: '/api/v2', serverUrl: '/server' }) },
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  afterEach(() => http.verify());

  function upload(size: number): Blob {
    const file = new Blob([new Uint8Array(size).map((_, index) => index % 251)]);
    const request = { uploadUrl: ADDRESS, file, mimeType: 'video/mp4' };
    TestBed.inject(UploadApiService)
      .uploadFile(request)
      .subscribe((event) => events.push(event));
    return file;
  }

  const nextPart = (): TestRequest => http.expectOne({ method: 'PUT', url: ADDRESS });
  const rangeOf = ({ request }: TestRequest): string | null => request.headers.get('Content-Range');
  const types = (): UploadEventType[] => events.map(({ type }) => type);
  const { uploadStarted, uploadProgress, chunkSuccess, uploadSuccess, uploadFailed } = UploadEventType;

  it('sends 25 MB whole although one part gets lost', async () => {
    const file = upload(25 * MB);
    const received: Blob[] = [];

    const first = nextPart();
    expect(rangeOf(first)).toBe('bytes 0-10485759/26214400');
    expect(first.request.headers.get('Content-Type')).toBe('video/mp4');
    received.push(first.request.body);
    first.flush(null, { status: 204, statusText: 'No Content' });

    const lost = nextPart();
    lost.event({ type: HttpEventType.UploadProgress, loaded: 5 * MB, total: 10 * MB });
    expect(events.at(-1)).toEqual({ type: uploadProgress, uploadedBytesTotal: 15 * MB, uploadedBytesPercentage: 60 });
    lost.error(new ProgressEvent('error'));

    for (const range of ['bytes 10485760-20971519/26214400', 'bytes 20971520-26214399/26214400']) {
      const part = nextPart();
      expect(rangeOf(part)).toBe(range);
      received.push(part.request.body);
      part.flush(null);
    }

    expect(types()).toEqual([
      ...[uploadStarted, chunkSuccess],
      ...[uploadStarted, uploadProgress, uploadStarted, chunkSuccess],
      ...[uploadStarted, chunkSuccess],
      uploadSuccess,
    ]);
    const buffers = await Promise.all([new Blob(received).arrayBuffer(), file.arrayBuffer()]);
    const [sent, whole] = buffers.map((buffer) => new Uint8Array(buffer));
    expect(sent.length).toBe(whole.length);
    expect(sent.every((byte, position) => byte === whole[position])).toBe(true);
  });

  it('ends as a failure when a part is refused, and sends no further part', () => {
    upload(25 * MB);
    nextPart().flush(null);
    for (let attempt = 0; attempt < 2; attempt++) nextPart().flush(null, { status: 409, statusText: 'Conflict' });

    expect(types()).toEqual([uploadStarted, chunkSuccess, uploadStarted, uploadStarted, uploadFailed]);
  });

  it.each([409, 500])('ends as a failure when a small file is answered %i', (status) => {
    upload(10 * MB);
    const whole = nextPart();
    expect(rangeOf(whole)).toBeNull();
    whole.flush(null, { status, statusText: 'No' });

    expect(types()).toEqual([uploadStarted, uploadFailed]);
    expect(events.filter(isUploadFailedEvent)[0].originalError).toBeInstanceOf(Object);
  });

  it('splits a file one byte above the limit', () => {
    upload(10 * MB + 1);
    nextPart().flush(null);
    const last = nextPart();
    expect(rangeOf(last)).toBe('bytes 10485760-10485760/10485761');
    last.flush(null);
    expect(types().at(-1)).toBe(uploadSuccess);
  });
});
