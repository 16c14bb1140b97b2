import { registerPlugin } from '@capacitor/core';
import type { NativeFileDownloaderPlugin } from './native-file-downloader-plugin';

/** The app's own plugin: the phone downloads the file and tells the user about it. */
export const NativeFileDownloader = registerPlugin<NativeFileDownloaderPlugin>('NativeFileDownloader', {
  web: () =>
    import('./native-file-downloader-web').then(({ NativeFileDownloaderWeb }) => new NativeFileDownloaderWeb()),
});
