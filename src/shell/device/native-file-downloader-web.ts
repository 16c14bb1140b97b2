import { WebPlugin } from '@capacitor/core';
import { isScript } from '@core/lib/can-run-as-script';
import type { NativeFileDownloaderPlugin } from './native-file-downloader-plugin';

/** Lets the browser download the file. */
export class NativeFileDownloaderWeb extends WebPlugin implements NativeFileDownloaderPlugin {
  async scheduleFileDownload({ url, fileName }: { url: string; fileName: string }): Promise<{ downloadId?: string }> {
    if (isScript(url)) throw new Error('A script is no file.');
    const link = document.createElement('a');
    link.href = url;
    link.download = fileName;
    link.hidden = true;
    document.body.append(link);
    link.click();
    link.remove();
    return {};
  }
}
