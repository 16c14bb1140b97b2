import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { MailingMessage } from '../../records/mailing-message';

@Pipe({ name: 'mailingMessageSubject' })
export class MailingMessageSubjectPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform({ subject }: MailingMessage): string {
    return subject || this.translations.translate('modules.mailing/labels.no_subject.val');
  }
}
