import { Component, computed, input, output } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import type { IconName } from '@core/graphics/icon-name';
import { ClickableIconComponent } from '@kit/clickable-icon/clickable-icon.component';
import type { PostFormGroup } from './post-form-group';
import { type PostingRights, PostFormSection, canManageAnySections } from './post-form-section';

interface Option {
  icon: IconName;
  isOn: boolean;
  isAllowed: boolean;
  label: string;
  run: () => void;
  badge?: number;
}

export type OptionalSection = PostFormSection.survey | PostFormSection.images | PostFormSection.attachments;

/** What a post may have beside its text, to be switched on and off. */
@Component({
  selector: 'qor-post-form-icons',
  imports: [ClickableIconComponent, TranslocoPipe],
  template: `
    @for (option of sections(); track option.icon) {
      <qor-clickable-icon
        [aria-label]="option.label | transloco"
        [badgeCount]="option.badge"
        [icon]="option.icon"
        [isDisabled]="!option.isAllowed"
        [isSelected]="option.isOn"
        [namesAction]="true"
        (clickableIconClick)="option.run()"
      />
    }
    <span class="divider"></span>
    @for (option of switches(); track $index) {
      <qor-clickable-icon
        [aria-label]="option.label | transloco"
        [badgeCount]="option.badge"
        [icon]="option.icon"
        [isDisabled]="!option.isAllowed"
        [isSelected]="option.isOn"
        [namesAction]="true"
        (clickableIconClick)="option.run()"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      /* All of them stand in one row, also on the smallest phone. */
      margin-inline: calc(-1 * var(--qor-space-3));
    }

    .divider {
      width: 1px;
      height: 24px;
      background: var(--theme-line);
    }
  `,
})
export class PostFormIconsComponent {
  readonly form = input.required<PostFormGroup>();
  /** Changes with every change of the form. */
  readonly changes = input<unknown>();
  readonly rights = input<PostingRights>();
  /** The post stands on the wall already. */
  readonly isPublished = input(false);
  /** How many further walls the post goes to. */
  readonly otherTeamsCount = input(0);

  readonly sectionToggle = output<OptionalSection>();
  readonly optionToggle = output<FormControl<boolean | null>>();
  readonly teamsChoice = output();

  protected readonly sections = computed((): Option[] => {
    this.changes();
    const { with_survey, images, attachments } = this.form().controls;
    const isPublished = this.isPublished();
    const mayAsk = this.can(PostFormSection.survey);
    const section = (name: OptionalSection) => () => this.sectionToggle.emit(name);
    return [
      {
        icon: 'poll',
        isOn: !!with_survey.value,
        isAllowed: mayAsk && !isPublished,
        label: !mayAsk
          ? 'modules.posts/surveys.hints.not_allowed.val'
          : isPublished
            ? 'modules.posts/surveys.hints.updating_disabled.val'
            : with_survey.value
              ? 'modules.posts/surveys.actions.remove_survey.val'
              : 'modules.posts/surveys.actions.add_survey.val',
        run: section(PostFormSection.survey),
      },
      this.option('rte-image', images.enabled, [PostFormSection.images], section(PostFormSection.images), {
        on: 'modules.posts/images.actions.remove_gallery.val',
        off: 'modules.posts/images.actions.add_gallery.val',
        forbidden: 'modules.posts/images.hints.not_allowed.val',
      }),
      this.option(
        'app-attachment',
        attachments.enabled,
        [PostFormSection.attachments, PostFormSection.documents],
        section(PostFormSection.attachments),
        {
          on: 'modules.posts/actions.remove_attachments.val',
          off: 'modules.posts/actions.add_attachments.val',
          forbidden: 'modules.posts/hints.attachments_not_allowed.val',
        },
      ),
    ];
  });

  protected readonly switches = computed((): Option[] => {
    this.changes();
    const { is_pinned, comments_enabled, notify } = this.form().controls;
    const toggle = (control: FormControl<boolean | null>) => () => this.optionToggle.emit(control);
    const [hasComments, notifies] = [!!comments_enabled.value, !!notify.value];
    const otherTeams: Option = {
      icon: 'multiple-user',
      isOn: this.otherTeamsCount() > 0,
      isAllowed: true,
      label: 'modules.posts/actions.copy_to_another_teams.val',
      badge: this.otherTeamsCount() || undefined,
      run: () => this.teamsChoice.emit(),
    };
    const notifications = this.option(
      notifies ? 'app-notification-not-active' : 'app-notification-turned-off',
      notifies,
      [PostFormSection.notify],
      toggle(notify),
      {
        on: 'modules.posts/actions.do_not_send_new_post_notification.val',
        off: 'modules.posts/actions.send_new_post_notification.val',
        forbidden: 'modules.posts/hints.new_post_notification_not_allowed.val',
      },
    );
    return [
      ...(this.isPublished() ? [] : [otherTeams]),
      this.option('pin', !!is_pinned.value, [PostFormSection.pin], toggle(is_pinned), {
        on: 'modules.posts/actions.unpin_post.val',
        off: 'modules.posts/actions.pin_post.val',
        forbidden: 'modules.posts/hints.pin_not_allowed.val',
      }),
      this.option(
        hasComments ? 'app-comment' : 'app-comment-turned-off',
        hasComments,
        [PostFormSection.comments],
        toggle(comments_enabled),
        {
          on: 'modules.comments/actions.disable_comments.val',
          off: 'modules.comments/actions.enable_comments.val',
          forbidden: 'modules.posts/hints.commnets_not_allowed.val',
        },
      ),
      ...(this.isPublished() ? [] : [notifications]),
    ];
  });

  private can(...sections: PostFormSection[]): boolean {
    return canManageAnySections(this.rights(), sections);
  }

  private option(
    icon: IconName,
    isOn: boolean,
    sections: PostFormSection[],
    run: () => void,
    labels: { on: string; off: string; forbidden: string },
  ): Option {
    const isAllowed = this.can(...sections);
    return { icon, isOn, isAllowed, run, label: isAllowed ? labels[isOn ? 'on' : 'off'] : labels.forbidden };
  }
}
