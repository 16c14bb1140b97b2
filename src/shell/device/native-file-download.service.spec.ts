import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { firstValueFrom } from 'rxjs';
import { ToastService } from '@core/platform/toast.service';
import { NativeFileDownloadService } from './native-file-download.service';
import { NativeFileDownloaderWeb } from './native-file-downloader-web';

describe('NativeFileDownloadService', () => {
  const schedule = vi.spyOn(NativeFileDownloaderWeb.prototype, 'scheduleFileDownload').mockResolvedValue({});

  it.each([
    ['Rules 2027.pdf', 'Rules 2027.pdf'],
    ['../../databases/app.db', 'app.db'],
    ['..\\..\\start.bat', 'start.bat'],
    ['camp/..', 'file'],
    ['camp/', 'file'],
    [undefined, 'file'],
  ])('keeps a file that somebody has called %j as %j', async (name, fileName) => {
    TestBed.configureTestingModule({
      providers: [
        { provide: ToastService, useValue: {} },
        { provide: TranslocoService, useValue: {} },
      ],
    });
    const url = 'https://club.test/server/files/1';
    await firstValueFrom(TestBed.inject(NativeFileDownloadService).downloadFromLink(url, { fileName: name }));
    expect(schedule).toHaveBeenLastCalledWith({ url, fileName });
  });
});
