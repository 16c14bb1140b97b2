import { inject } from '@angular/core';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import { oneAtATime } from '@kit/loading/one-at-a-time';

/** Downloads the file of a record, if it has one. To be called where `inject` works. */
export function downloadsFiles(): (record: { file_id?: number | null }) => void {
  const downloads = inject(DownloadsApiService);
  const run = oneAtATime();
  return ({ file_id }) => {
    if (file_id) run(() => downloads.downloadFile(file_id));
  };
}
