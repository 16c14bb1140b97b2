import { TestBed } from '@angular/core/testing';
import { NEVER, type Observable, firstValueFrom, of, throwError } from 'rxjs';
import { GeneralEventAttachmentApiService } from '../../api/general-event-attachment-api.service';
import { EventAttachment } from '../../records/event-attachment';
import { EventAttachmentsService } from './event-attachments.service';

const attachment = (type: number, relation_id: number, id?: number) => new EventAttachment({ id, type, relation_id });

describe('EventAttachmentsService', () => {
  it('tells documents from files, and after a failure sends only the rest', async () => {
    const sent: string[] = [];
    let deletion$: Observable<unknown> = throwError(() => new Error('offline'));
    const api: Partial<GeneralEventAttachmentApiService> = {
      create: (_event, data) => {
        sent.push(`create ${(data as EventAttachment).type}/${(data as EventAttachment).relation_id}`);
        return of(new EventAttachment({ id: 99 }));
      },
      getAll: () => of([]),
      delete: (_event, { id }) => {
        sent.push(`delete ${id}`);
        return deletion$;
      },
    };
    const service = TestBed.configureTestingModule({
      providers: [EventAttachmentsService, { provide: GeneralEventAttachmentApiService, useValue: api }],
    }).inject(EventAttachmentsService);

    const stored = [attachment(15, 10, 1), attachment(15, 11, 2)];
    const wanted = [attachment(15, 10), attachment(8, 10)];
    await expect(firstValueFrom(service.change(7, stored, wanted))).rejects.toThrow('offline');
    expect(sent.splice(0)).toEqual(['create 8/10', 'delete 2']);

    deletion$ = of(null);
    await firstValueFrom(service.change(7, stored, wanted));
    expect(sent.splice(0)).toEqual(['delete 2']);
    deletion$ = NEVER;
    await firstValueFrom(service.change(7, stored, wanted));
    expect(sent).toEqual([]);
  });
});
