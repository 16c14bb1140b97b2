/*
 * Shows full result pages, a result page built from an issue, and small issue icons beside text.
 * The buttons and links come from one helper that fills in a title and an action, and the issues
 * are generated from a list of texts. The same issues array feeds both issue examples, so a change
 * to it shows up in each of them.
 */
import { Component } from '@angular/core';
import { of } from 'rxjs';
import { IssueIconComponent } from '@kit/issue-icon/issue-icon.component';
import { IssueResultPageComponent } from '@kit/issue-result-page/issue-result-page.component';
import { Issue } from '@kit/records/issue';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/**
 * `more` is spread last, so it can add fields or replace the defaults. button('More information',
 * ...) ends up with the title, the logging action and a url together.
 */
const button = (title: string, more: Partial<ResultPageButton> = {}): ResultPageButton => ({
  title$: of(title),
  action: () => console.log(title),
  ...more,
});

/**
 * The links array of the first page contains a null, so the example also covers an empty place
 * among the links. issues[2] picks by position, so reordering the texts changes which issue fills
 * the page.
 */
@Component({
  selector: 'qor-gallery-result-pages',
  imports: [GalleryExampleComponent, IssueIconComponent, IssueResultPageComponent, ResultPageComponent],
  template: `
    <qor-gallery-example heading="A whole page">
      <qor-result-page
        illustration="qor-welcome-dualtone"
        title="Your club in your pocket!"
        subTitle="Add your club and you can control it anytime, from anywhere."
        [button]="addClub"
        [links]="[moreInfo, null]"
      />
    </qor-gallery-example>

    <qor-gallery-example heading="In a dialog">
      <qor-result-page
        illustration="app-testing-notification"
        title="Are your notifications working as they should?"
        subTitle="Launch the test and we'll send you notifications on all mobile devices with your active login."
        [button]="launchTest"
        [links]="[close]"
        [useMinimalisticView]="true"
      />
    </qor-gallery-example>

    <qor-gallery-example heading="An issue of the gateway">
      <qor-issue-result-page [issue]="issues[2]" />
    </qor-gallery-example>

    <qor-gallery-example heading="Issues beside a value, by severity">
      @for (issue of issues; track issue.id) {
        {{ issue.text }} <qor-issue-icon [issue]="issue" /><br />
      }
    </qor-gallery-example>
  `,
})
export class ResultPagesPage {
  protected readonly addClub = button('Add my club');
  protected readonly moreInfo = button('More information', { url: '/gallery/menus' });
  /**
   * isLoading$ emits false, so the button is shown in its idle state.
   */
  protected readonly launchTest = button('Launch test', { isLoading$: of(false) });
  protected readonly close = button('Close');

  /**
   * Severity follows the position, counted from 1: the first text gets 1, the third gets 3 and the
   * last gets 4. The text doubles as the id, which the template tracks by, so two equal texts
   * would clash.
   */
  protected readonly issues = ['A remark', 'A warning', 'The season has no end', 'Something new'].map(
    (text, index) => new Issue({ id: text, type: 'form', severity: index + 1, text }),
  );
}
