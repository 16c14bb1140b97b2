export interface FilePreviewRequest {
  url: string;
  name: string;
  mimeType?: string;
}

/** The preview of the iOS shell. It reports "SUCCESS" when the file is shown and "CLOSING" when the user is done. */
export interface NativeFilePreview {
  open(request: FilePreviewRequest, onStatus: (status: string) => void, onFailure: (reason: unknown) => void): void;
}

declare global {
  interface Window {
    NativeFilePreview?: NativeFilePreview;
  }
}
