import { Pipe, type PipeTransform } from '@angular/core';
import { stripFileExtension } from '@core/files/strip-file-extension';

/** As people call a file: without its extension. */
@Pipe({ name: 'fileName' })
export class FileNamePipe implements PipeTransform {
  transform(name: string | null | undefined): string {
    return stripFileExtension(name ?? '');
  }
}
