export interface NativeFileDownloaderPlugin {
  /** Answers once the phone has taken the download over. */
  scheduleFileDownload(request: { url: string; fileName: string }): Promise<{ downloadId?: string }>;
}
