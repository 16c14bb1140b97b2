import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Subject, of } from 'rxjs';
import { type UploadEvent, UploadEventType } from '@core/files/upload-event';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { ConfirmService } from '@core/platform/confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { VersatileButtonComponent } from '@kit/button/versatile-button.component';
import { LoadingService } from '@kit/loading/loading.service';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { FileSourceMenuService } from './file-source-menu.service';
import { FileStorageService } from './file-storage.service';
import { FileUploadControlShellComponent } from './file-upload-control-shell.component';
import { FileUploadControlComponent } from './file-upload-control.component';
import { VERSATILE_FILE_COMPONENT_DEFINITIONS } from './versatile-file-component-definitions.token';

@Component({ template: '<ng-content />' })
class TestButtonComponent extends VersatileButtonComponent {
  protected focusHandler(): void {
    return;
  }
}

@Component({
  imports: [FileUploadControlShellComponent, ReactiveFormsModule],
  template: `
    <qor-file-upload-control
      [allowMultiple]="allowMultiple"
      [allowRemove]="true"
      [formControl]="control"
      [showFileList]="true"
    />
  `,
})
class PageComponent {
  allowMultiple = true;
  readonly control = new FormControl<number | number[] | null>(null);
}

const TEXTS = {
  'modules.files/actions.upload_file.val': 'Upload file',
  'modules.files/labels.drop_image.desc': 'Choose a file.',
  'modules.files/labels.upload_failed.val': 'Not uploaded',
  'shared/actions.remove.val': 'Remove',
  'shared/actions.try_again.val': 'Again',
};

describe('the file upload', () => {
  async function openPage({ value = null as number | number[] | null, allowMultiple = true } = {}) {
    const uploads = new Map<string, Subject<UploadEvent>>();
    const picked$ = new Subject<File>();
    const storage: Partial<FileStorageService> = {
      createFileUploadRequest: ({ name }) => uploads.set(name, new Subject()).get(name) ?? of(),
      findFileName: (id) => of(id === 404 ? null : `stored-${id}.pdf`),
    };
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting(TEXTS),
        { provide: ConfirmService, useValue: { confirm: () => of(undefined) } },
        { provide: FileSourceMenuService, useValue: { pickFiles: () => picked$ } },
        { provide: FileStorageService, useValue: storage },
        { provide: LoadingService, useValue: {} },
        { provide: ToastService, useValue: {} },
        {
          provide: VERSATILE_COMPONENTS_DEFINITIONS,
          useValue: { [VersatileKind.button]: async () => ({ component: TestButtonComponent }) },
        },
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
        {
          provide: VERSATILE_FILE_COMPONENT_DEFINITIONS,
          useValue: { 0: async () => ({ component: FileUploadControlComponent }) },
        },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    const { control } = fixture.componentInstance;
    const host = fixture.nativeElement as HTMLElement;
    fixture.componentInstance.allowMultiple = allowMultiple;
    control.setValue(value);
    await fixture.whenStable();

    const rows = async () => {
      await fixture.whenStable();
      const items = [...host.querySelectorAll('qor-file-upload-item')];
      return items.map(({ textContent }) => textContent.replace(/\s+/g, ' ').trim());
    };
    const pick = (...names: string[]) => {
      host.querySelector('qor-button')?.dispatchEvent(new Event('click'));
      for (const name of names) picked$.next(new File(['x'], name));
    };
    const say = (name: string, ...events: UploadEvent[]) => events.forEach((event) => uploads.get(name)?.next(event));
    const store = (name: string, fileId: number) =>
      say(name, { type: UploadEventType.uploadSuccess, meta: { fileId } });
    const end = (name: string) => uploads.get(name)?.complete();
    const remove = async (position: number) => {
      await fixture.whenStable();
      host.querySelectorAll<HTMLElement>('.remove')[position].click();
    };
    const again = () => host.querySelector<HTMLElement>('.again')?.click();
    return { control, rows, again, pick, say, store, end, remove, uploads };
  }

  it('holds what the gateway holds, whatever becomes of files that were picked together', async () => {
    const { control, rows, pick, say, store, end, again } = await openPage({ value: [7] });
    pick('a.pdf', 'b.pdf', 'c.pdf', 'd.pdf');
    say('a.pdf', { type: UploadEventType.uploadProgress, uploadedBytesTotal: 1, uploadedBytesPercentage: 42 });
    expect(await rows()).toEqual(['stored-7', 'a 42%', 'b 0%', 'c 0%', 'd 0%']);

    store('c.pdf', 3);
    store('a.pdf', 1);
    say('b.pdf', { type: UploadEventType.uploadStarted });
    end('b.pdf');
    say('d.pdf', { type: UploadEventType.uploadFailed, originalError: null });
    end('d.pdf');
    expect(control.value).toEqual([7, 3, 1]);
    expect(await rows()).toEqual(['stored-7', 'a', 'b Not uploaded Again', 'c', 'd Not uploaded Again']);

    again();
    expect(await rows()).toEqual(['stored-7', 'a', 'c', 'd Not uploaded Again', 'b 0%']);
    store('b.pdf', 2);
    expect(control.value).toEqual([7, 3, 1, 2]);
  });

  it('removes one file, stored or not', async () => {
    const { control, rows, pick, store, end, remove } = await openPage({ value: [7, 404] });
    pick('a.pdf', 'b.pdf');
    store('a.pdf', 1);
    end('b.pdf');
    await remove(0);
    expect(control.value).toEqual([404, 1]);
    await remove(2);
    await remove(1);
    expect(control.value).toEqual([404]);
    expect(await rows()).toEqual(['']);
  });

  it('leaves nothing to ask about once a lost file is put away', async () => {
    const { control, pick, end, remove } = await openPage();
    pick('a.pdf');
    end('a.pdf');
    expect(control.touched).toBe(true);
    await remove(0);
    expect(control.touched).toBe(false);
  });

  it('keeps a single file until another one is stored', async () => {
    const { control, rows, pick, store, end, uploads } = await openPage({ value: 7, allowMultiple: false });
    pick('a.pdf');
    end('a.pdf');
    expect(control.value).toBe(7);
    pick('b.pdf');
    pick('c.pdf');
    expect(uploads.get('b.pdf')?.observed).toBe(false);
    expect(await rows()).toEqual(['stored-7', 'c 0%']);
    store('c.pdf', 3);
    expect(control.value).toBe(3);
    expect(await rows()).toEqual(['c']);
    pick('d.pdf');
    expect(await rows()).toEqual(['c', 'd 0%']);
  });

  it('forgets uploaded files with the form', async () => {
    const { control, rows, pick, store } = await openPage();
    pick('a.pdf');
    store('a.pdf', 1);
    control.reset();
    expect(await rows()).toEqual([]);
  });

  it('lets nobody change a disabled field', async () => {
    const { control, rows, pick, uploads } = await openPage({ value: [7] });
    control.disable();
    pick('a.pdf');
    expect(uploads.size).toBe(0);
    expect(await rows()).toEqual(['stored-7']);
    expect(document.querySelector('.remove')).toBeNull();
  });
});
