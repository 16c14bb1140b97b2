import { TestBed } from '@angular/core/testing';
import type { ColoredText } from '@core/values/colored-text';
import { ColoredTextPillComponent } from './colored-text-pill.component';

it('ColoredTextPillComponent keeps its last status until it knows the next one', async () => {
  const fixture = TestBed.createComponent(ColoredTextPillComponent);
  const show = async (coloredText: ColoredText | null): Promise<string> => {
    fixture.componentRef.setInput('coloredText', coloredText);
    await fixture.whenStable();
    const pill = (fixture.nativeElement as HTMLElement).querySelector('qor-content-pill');
    return pill ? `${pill.textContent} in ${pill.className}` : 'nothing';
  };

  expect(await show(null)).toBe('nothing');
  expect(await show({ text: 'Paid', atomType: 'success' })).toBe('Paid in atom-color-success');
  expect(await show(null)).toBe('Paid in atom-color-success');
  expect(await show({ text: 'Draft', atomType: 'text' })).toBe('Draft in atom-color-basic');
  expect(await show({ text: '', atomType: 'success' })).toBe('nothing');
});
