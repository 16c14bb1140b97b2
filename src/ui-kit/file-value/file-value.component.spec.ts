import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY } from 'rxjs';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import { AttachedFile } from '@core/files/records/attached-file';
import { ToastService } from '@core/platform/toast.service';
import { TouchFileItemComponent } from '@kit/file-item/touch-file-item.component';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { LoadingService } from '@kit/loading/loading.service';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { FileValueComponent } from './file-value.component';

it('FileValueComponent downloads its file at a tap', async () => {
  const downloadFile = vi.fn(() => EMPTY);
  const fileItem = () => Promise.resolve({ component: TouchFileItemComponent });
  TestBed.configureTestingModule({
    imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
    providers: [
      provideHttpClient(),
      { provide: GRAPHICS_CONFIGURATION, useValue: { deployUrl: '/graphics' } },
      { provide: VERSATILE_COMPONENTS_DEFINITIONS, useValue: { [VersatileKind.fileItem]: fileItem } },
      { provide: DownloadsApiService, useValue: { downloadFile } },
      { provide: LoadingService, useValue: { withLoading: <T>(work$: T) => work$ } },
      { provide: ToastService, useValue: {} },
      { provide: TranslocoService, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(FileValueComponent);
  fixture.componentRef.setInput('value', new AttachedFile({ name: 'Consent', filename: 'a.pdf', file_id: 3 }));
  await fixture.whenStable();
  const button = (fixture.nativeElement as HTMLElement).querySelector('button');

  button?.click();

  expect(button?.textContent).toContain('Consent');
  expect(downloadFile).toHaveBeenCalledExactlyOnceWith(3);
});
