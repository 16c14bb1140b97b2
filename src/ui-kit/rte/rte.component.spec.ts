import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { RteComponent } from './rte.component';
import { WrapHtmlFiguresPipe } from './wrap-html-figures.pipe';

const FRAME = '<iframe src="https://video.example/1"></iframe>';
const WRAPPED = `<div class="rte-figure-wrapper">${FRAME}</div>`;

describe('WrapHtmlFiguresPipe', () => {
  it.each([
    ['each of two frames in a line', `<p>Watch</p>${FRAME}${FRAME}`, `<p>Watch</p>${WRAPPED}${WRAPPED}`],
    ['no frame in capitals', '<IFRAME></IFRAME>', '<IFRAME></IFRAME>'],
    ['no frame over several lines', '<iframe>\n</iframe>', '<iframe>\n</iframe>'],
    ['nothing in an empty text', '', ''],
    ['nothing without a text', null, null],
  ])('wraps %s', (_, html, expected) => {
    expect(new WrapHtmlFiguresPipe().transform(html)).toBe(expected);
  });
});

describe('RteComponent', () => {
  it('shows frames in their proportions and nothing that could run', async () => {
    @Component({ imports: [RteComponent], template: `<qor-rte [content]="html" /><qor-rte content="" />` })
    class HostComponent {
      readonly html = `<p onclick="alert(1)">Watch</p>${FRAME}<script>alert(1)</script>`;
    }
    TestBed.configureTestingModule({ imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })] });
    const fixture = TestBed.createComponent(HostComponent);
    await fixture.whenStable();
    const [text, empty] = (fixture.nativeElement as HTMLElement).querySelectorAll('qor-rte');

    expect(text.querySelector('.rte-figure-wrapper > iframe')?.getAttribute('src')).toBe('https://video.example/1');
    expect(text.querySelector('p')?.outerHTML).toBe('<p>Watch</p>');
    expect(text.querySelector('script')).toBeNull();
    expect(empty.children).toHaveLength(0);
  });
});
