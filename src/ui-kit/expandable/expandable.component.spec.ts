import { provideHttpClient } from '@angular/common/http';
import { Component, DestroyRef, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { ExpandableContentDirective } from './expandable-content.directive';
import { ExpandableComponent } from './expandable.component';

const log: string[] = [];

@Component({ selector: 'qor-answer', template: 'Boots' })
class AnswerComponent {
  constructor() {
    log.push('created');
    inject(DestroyRef).onDestroy(() => log.push('destroyed'));
  }
}

@Component({
  imports: [AnswerComponent, ExpandableComponent, ExpandableContentDirective],
  template: `
    <ng-template #question>What to bring? <a href="/list" (click)="$event.preventDefault()">The list</a></ng-template>
    <qor-expandable expandedTitle="Close" [collapsedTitle]="question">
      <qor-answer *qorExpandableContent />
    </qor-expandable>
  `,
})
class HostComponent {}

it('ExpandableComponent creates its content when it opens, and not for a tap on a link in its title', async () => {
  TestBed.configureTestingModule({
    providers: [provideHttpClient(), { provide: GRAPHICS_CONFIGURATION, useValue: { deployUrl: '/graphics' } }],
  });
  const fixture = TestBed.createComponent(HostComponent);
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  const tap = async (selector: string): Promise<string> => {
    host.querySelector<HTMLElement>(selector)?.click();
    await fixture.whenStable();
    return host.textContent.replace(/\s+/g, ' ').trim();
  };

  expect(await tap('a')).toBe('What to bring? The list');
  expect(log).toEqual([]);
  expect(await tap('[role=button]')).toBe('CloseBoots');
  expect(host.querySelector('[role=button]')?.getAttribute('aria-expanded')).toBe('true');
  expect(await tap('[role=button]')).toBe('What to bring? The list');
  expect(log).toEqual(['created', 'destroyed']);
});
