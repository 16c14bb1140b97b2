import { Clipboard } from '@angular/cdk/clipboard';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { TranslocoTestingModule } from '@jsverse/transloco';
import { ValueCopyComponent } from './value-copy.component';

describe('ValueCopyComponent', () => {
  const copy = vi.fn<(text: string) => boolean>();
  let fixture: ComponentFixture<ValueCopyComponent>;

  beforeEach(() => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({
      imports: [TranslocoTestingModule.forRoot({ langs: { en: {} } })],
      providers: [{ provide: Clipboard, useValue: { copy } }],
    });
    fixture = TestBed.createComponent(ValueCopyComponent);
    fixture.componentRef.setInput('value', 'https://club.test/invite');
    fixture.detectChanges();
  });
  afterEach(() => vi.useRealTimers());

  const label = () => (fixture.nativeElement as HTMLElement).querySelector('button')?.textContent?.trim();
  const tap = () => {
    (fixture.nativeElement as HTMLElement).querySelector('button')?.click();
    fixture.detectChanges();
  };
  const wait = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds);
    fixture.detectChanges();
  };

  it('says so for five seconds after the last copy', () => {
    copy.mockReturnValue(true);
    tap();
    expect(copy).toHaveBeenCalledWith('https://club.test/invite');
    wait(3000);
    tap();
    wait(4900);
    expect(label()).toContain('copied');
    wait(100);
    expect(label()).not.toContain('copied');
  });

  it('claims no copy that failed, and leaves the text selected', () => {
    copy.mockReturnValue(false);
    tap();
    expect(label()).not.toContain('copied');
    const field = (fixture.nativeElement as HTMLElement).querySelector('input');
    expect(field?.selectionEnd).toBe('https://club.test/invite'.length);
  });
});
