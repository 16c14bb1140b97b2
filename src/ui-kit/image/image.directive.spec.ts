import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { GlobalImagesApiService } from '@core/files/api/global-images-api.service';
import { ImagesApiService } from '@core/files/api/images-api.service';
import { ImageFitMode } from '@core/files/image-fit-mode';
import { ImageRecord } from '@core/files/records/image-record';
import { ImageDirective } from './image.directive';

@Component({
  selector: 'qor-image-host',
  imports: [ImageDirective],
  template: `
    <!-- eslint-disable-next-line @angular-eslint/template/alt-text -->
    <img
      qorImage
      [imageId]="id()"
      [width]="width()"
      [height]="height()"
      [imageModification]="mode()"
      [defaultImageSrc]="fallback()"
      (isLoading)="loading.push($event)"
    />
    <img qorImage src="own.png" alt="Own" [imageId]="id()" />
  `,
})
class HostComponent {
  readonly id = input<number | null>(null);
  readonly width = input<number | null>(null);
  readonly height = input<number | null>(null);
  readonly mode = input<ImageFitMode | null>(null);
  readonly fallback = input<string | null>(null);
  readonly loading: boolean[] = [];
}

describe('ImageDirective', () => {
  const getImage = vi.fn();
  let answer$: Subject<ImageRecord>;

  const show = async (inputs: Record<string, unknown>) => {
    answer$ = new Subject();
    getImage.mockReset().mockReturnValue(answer$);
    TestBed.configureTestingModule({
      providers: [
        { provide: ImagesApiService, useValue: { getImage } },
        { provide: GlobalImagesApiService, useValue: {} },
      ],
    });
    const fixture = TestBed.createComponent(HostComponent);
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    const images = [...(fixture.nativeElement as HTMLElement).querySelectorAll('img')];
    const shown = () => images.map((image) => `${image.getAttribute('src')} ${image.alt}`);
    return { fixture, shown, loading: fixture.componentInstance.loading };
  };

  it.each([
    [{}, undefined, undefined],
    [{ width: 300 }, 'resize', { width: 300 }],
    [{ width: 100, height: 80, mode: ImageFitMode.fit }, 'fit', { width: 100, height: 80 }],
  ])('asks for the size %j', async (inputs, mode, size) => {
    await show({ id: 5, ...inputs });
    expect(getImage).toHaveBeenCalledWith(5, mode, size);
  });

  it('shows the picture under its name', async () => {
    const { fixture, shown, loading } = await show({ id: 5 });
    answer$.next(new ImageRecord({ name: 'Team', mime_type: 'image/png', content: 'AA==' }));
    await fixture.whenStable();
    expect(shown()).toEqual(['data:image/png;base64, AA== Team', 'data:image/png;base64, AA== Team']);
    expect(loading).toEqual([true, false]);
  });

  it.each([
    [null, '/images/placeholders/404.svg no image'],
    ['club.png', 'club.png no image'],
  ])('falls back from a failed picture, with the default %j', async (fallback, expected) => {
    const { fixture, shown } = await show({ id: 5, fallback });
    answer$.error(new Error('404'));
    await fixture.whenStable();
    expect(shown()).toEqual([expected, 'own.png Own']);
  });

  it('asks for nothing without an id', async () => {
    const { shown, loading } = await show({ fallback: 'club.png' });
    expect(shown()).toEqual(['club.png ', 'own.png Own']);
    expect(getImage).not.toHaveBeenCalled();
    expect(loading).toEqual([]);
  });
});
