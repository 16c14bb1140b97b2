import { TestBed } from '@angular/core/testing';
import { DotDividedTextComponent } from './dot-divided-text.component';

it.each([
  ['drops what is missing, but neither 0 nor an empty text', ['Hall 2', null, 0, ''], 'Hall 2 · 0 ·'],
  ['has no dot beside a single part', ['Hall 2', undefined], 'Hall 2'],
  ['draws nothing without a part', [null, {}], ''],
  ['draws nothing without parts', null, ''],
])('DotDividedTextComponent %s', async (_, parts, text) => {
  const fixture = TestBed.createComponent(DotDividedTextComponent);
  fixture.componentRef.setInput('parts', parts);
  await fixture.whenStable();

  expect((fixture.nativeElement as HTMLElement).textContent.replace(/\s+/g, ' ').trim()).toBe(text);
});
