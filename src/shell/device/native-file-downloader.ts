import { registerPlugin } from '@capacitor/core';

export interface NativeFileDownloaderPlugin {
  /** Answers once the phone has taken the download over. */
  scheduleFileDownload(request: { url: string; fileName: string }): Promise<{ downloadId?: string }>;
}

/** The app's own plugin: the phone downloads the file and tells the user about it. */
export const NativeFileDownloader = registerPlugin<NativeFileDownloaderPlugin>('NativeFileDownloader', {
  web: () =>
    import('./native-file-downloader-web').then(({ NativeFileDownloaderWeb }) => new NativeFileDownloaderWeb()),
});
