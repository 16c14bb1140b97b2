import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { DEFAULT_WYSIWYG_EXTENSIONS } from '@forms/controls/rich-text/wysiwyg-extension';
import { WysiwygControlShellComponent } from '@forms/controls/rich-text/wysiwyg-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-text-editors',
  imports: [ControlStatesComponent, ReactiveFormsModule, TextareaControlComponent, WysiwygControlShellComponent],
  template: `
    <qor-gallery-control-states heading="Rich text" [filled]="post">
      <ng-template let-control>
        <qor-wysiwyg-control label="Post" [extensions]="extensions" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Plain text" [filled]="comment">
      <ng-template let-control>
        <qor-textarea-control placeholder="Write a comment" [allowEmoticons]="true" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class TextEditorsPage {
  protected readonly extensions = DEFAULT_WYSIWYG_EXTENSIONS;
  protected readonly post =
    '<p>The <strong>bus</strong> leaves at 7:15 from the <a href="https://example.org/clubhouse">clubhouse</a>. Bring:</p>' +
    '<ul><li><p>boots and shin pads</p></li><li><p>a drink</p></li></ul>';
  protected readonly comment = 'We take Tom and Ella along.\nIs there room for one more bike?';
}
