import { webOrigin } from '@core/lib/web-origin';

/** A short-lived address under which a file can be fetched by anyone. */
export interface DownloadLink {
  downloadLink: string;
  fileName: string;
  mimeType: string;
}

/** The gateway's answer to a download request. */
export interface DownloadAnswer {
  download_domain: string;
  download_url: string;
  filename: string;
  mime_type: string;
}

export function readDownloadLink(answer: DownloadAnswer | null): DownloadLink {
  // The browser would leave the app for an address that is none.
  if (!answer?.download_url) throw new Error('The gateway names no address for the download.');
  return {
    downloadLink: `${webOrigin(answer.download_domain)}${answer.download_url}`,
    fileName: answer.filename,
    mimeType: answer.mime_type,
  };
}
