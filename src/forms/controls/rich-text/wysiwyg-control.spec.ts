import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { BehaviorSubject } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { KeyboardService } from '@core/platform/keyboard.service';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { WysiwygControlShellComponent } from './wysiwyg-control-shell.component';
import { WysiwygControlComponent } from './wysiwyg-control.component';
import type { WysiwygExtension } from './wysiwyg-extension';

@Component({
  imports: [ReactiveFormsModule, TextareaControlComponent, WysiwygControlShellComponent],
  template: `
    <qor-wysiwyg-control [extensions]="extensions()" [formControl]="post" />
    <qor-textarea-control [allowEmoticons]="allowEmoticons()" [formControl]="comment" />
  `,
})
class PageComponent {
  readonly extensions = signal<WysiwygExtension[]>(['bold', 'history']);
  readonly allowEmoticons = signal(false);
  readonly post = new FormControl<string | null>(null, { updateOn: 'blur' });
  readonly comment = new FormControl<string | null>(null);
}

describe('text fields', () => {
  async function openPage(prepare: (page: PageComponent) => void = () => undefined) {
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting(),
        { provide: KeyboardService, useValue: { isVisible$: new BehaviorSubject(false) } },
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
        {
          provide: VERSATILE_FORM_CONTROL_DEFINITIONS,
          useValue: { [FormControlKind.wysiwyg]: async () => ({ component: WysiwygControlComponent }) },
        },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    document.body.append(fixture.nativeElement as HTMLElement);
    prepare(fixture.componentInstance);
    /** Long enough for a typing pause. */
    const settle = async () => {
      await fixture.whenStable();
      await new Promise((resolve) => setTimeout(resolve, 90));
    };
    await settle();
    const [post, comment] = (fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('[role=textbox]');
    return { page: fixture.componentInstance, post, comment, settle };
  }

  /** As a phone's keyboard does: straight into the page. */
  const write = (field: HTMLElement, text: string) => (field.querySelector('p') ?? field).replaceChildren(text);

  it('gives a text back as it came until somebody edits it', async () => {
    const old = '<table><tr><td>Mon</td></tr></table><img src="/map.png">';
    const { page, post, comment, settle } = await openPage(({ post: oldPost, comment: oldComment }) => {
      oldPost.setValue(old);
      oldComment.setValue('Hi\r\nthere');
    });
    expect(post.textContent).toBe('Mon');
    expect(comment.querySelectorAll('br')).toHaveLength(1);
    post.focus();
    comment.focus();
    comment.blur();
    await settle();
    expect([page.post.value, page.post.dirty]).toEqual([old, false]);
    expect([page.comment.value, page.comment.dirty]).toEqual(['Hi\r\nthere', false]);

    post.focus();
    write(post, 'Tue');
    post.blur();
    expect(page.post.value).toMatch(/^<p>Tue<\/p>/);
  });

  it('hands the last word over together with the focus', async () => {
    const { page, post, comment } = await openPage();
    post.focus();
    write(post, 'The bus leaves');
    comment.focus();
    expect(page.post.value).toBe('<p>The bus leaves</p>');
    write(comment, 'Thanks');
    comment.blur();
    expect(page.comment.value).toBe('Thanks');
  });

  it('starts anew with other extensions, from the same text', async () => {
    const { page, comment, settle } = await openPage(({ comment: written }) => written.setValue('a :) b'));
    page.allowEmoticons.set(true);
    await settle();
    expect(comment.textContent).toBe('a :) b');
    page.comment.setValue('other');
    await settle();
    expect(comment.textContent).toBe('other');
  });

  it('can’t be edited, nor lead anywhere, while it is disabled', async () => {
    const { page, post, settle } = await openPage(({ extensions, post: written }) => {
      extensions.set(['link']);
      written.setValue('<p><a href="javascript:alert(1)">Hi</a></p>');
    });
    page.post.disable();
    await settle();
    expect(post.getAttribute('contenteditable')).toBe('false');
    const click = new MouseEvent('click', { bubbles: true, cancelable: true });
    post.querySelector('a')?.dispatchEvent(click);
    expect(click.defaultPrevented).toBe(true);
  });
});
