import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { defer, of } from 'rxjs';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import type { WysiwygEditor } from '../editor/wysiwyg-editor';
import { findSelectedLink } from './find-selected-link';
import { type LinkFormValue, type LinkRemoval, WysiwygLinkFormComponent } from './wysiwyg-link-form.component';

/** Puts links into a text, changes them and takes them out again. */
@Injectable({ providedIn: 'root' })
export class WysiwygLinkFormService {
  private readonly modalForms = inject(ModalFormService);
  private readonly translations = inject(TranslocoService);

  /** Asks about the link at the cursor, or about a new one for the selected text. */
  toggleLink(editor: WysiwygEditor): void {
    const { state } = editor.view;
    const { from, to } = state.selection;
    const link = findSelectedLink(state);
    const replaced = link ?? { from, to, text: state.doc.textBetween(from, to, ' ') };
    const defaults: LinkFormValue = {
      content: replaced.text,
      href: link?.href ?? 'https://',
      openInNewWindow: link?.target === '_blank',
    };
    this.modalForms.create({
      modalTitle$: this.translations.selectTranslate<string>('shared.wysiwyg/actions.link.val'),
      modalWidth: 400,
      formComponent: { standaloneComponent: WysiwygLinkFormComponent },
      formComponentParams: { isEditingForm: !!link },
      defaults,
      useCustomLayout: true,
      afterSubmit$: (value: LinkFormValue | LinkRemoval) =>
        defer(() => of('deleteLink' in value ? removeLink(editor, replaced) : writeLink(editor, replaced, value))),
    });
  }
}

interface ReplacedText {
  from: number;
  to: number;
  text: string;
}

/** The new text looks like the old one. */
function writeLink(editor: WysiwygEditor, { from, to }: ReplacedText, value: LinkFormValue): void {
  const { content, href, openInNewWindow } = value;
  const link = editor.schema.marks['link'].create({ href, target: openInNewWindow ? '_blank' : '_self' });
  const { tr } = editor.view.state;
  editor.view.dispatch(tr.insertText(content, from, to).addMark(from, from + content.length, link));
}

function removeLink(editor: WysiwygEditor, { from, to, text }: ReplacedText): void {
  editor.view.dispatch(editor.view.state.tr.replaceWith(from, to, editor.schema.text(text)));
}
