import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { BrowserFileDownloadService } from './browser-file-download.service';

describe('BrowserFileDownloadService', () => {
  it('clicks a marked link and leaves nothing behind', async () => {
    const clicked: Record<string, unknown>[] = [];
    const note = (event: Event): void => {
      event.preventDefault();
      const link = event.target as HTMLAnchorElement;
      const isFocused = document.activeElement === link;
      clicked.push({ href: link.href, download: link.download, mark: link.dataset['link_dataset_type'], isFocused });
    };
    document.body.addEventListener('click', note);
    await firstValueFrom(
      TestBed.inject(BrowserFileDownloadService).downloadFromLink('https://files.example.org/a.pdf'),
    );
    // Other tests click on the same page.
    document.body.removeEventListener('click', note);

    const href = 'https://files.example.org/a.pdf';
    expect(clicked).toEqual([{ href, download: 'download', mark: 'downloadLink', isFocused: true }]);
    expect(document.querySelector('a')).toBeNull();
  });

  it.each(['javascript:alert(1)', ' java\nscript:alert(1)', 'vbscript:x'])('refuses to click %j', async (url) => {
    const click = vi.spyOn(HTMLAnchorElement.prototype, 'click');
    await expect(firstValueFrom(TestBed.inject(BrowserFileDownloadService).downloadFromLink(url))).rejects.toThrow();
    expect(click).not.toHaveBeenCalled();
  });
});
