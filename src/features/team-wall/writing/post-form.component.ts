import {
  Component,
  ElementRef,
  ErrorHandler,
  computed,
  inject,
  input,
  signal,
  viewChild,
  viewChildren,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import {
  EMPTY,
  catchError,
  combineLatest,
  debounceTime,
  endWith,
  filter,
  ignoreElements,
  map,
  of,
  pairwise,
  switchMap,
  take,
} from 'rxjs';
import { FileRelationType } from '@core/files/file-relation-type';
import { stripFileExtension } from '@core/files/strip-file-extension';
import { bringIntoSight } from '@core/lib/bring-into-sight';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ConfirmService } from '@core/platform/confirm.service';
import { DialogService, ICON_SUBMIT_BUTTON } from '@core/platform/dialog.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { setEnabled } from '@forms/form-base/set-enabled';
import { DocumentIdControlComponent } from '@features/documents/choosing/document-id-control.component';
import { ActiveMemberAsAuthorItemComponent } from '@features/members/author/active-member-as-author-item.component';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { TrainingGroupsApiService } from '@features/teams/api/training-groups-api.service';
import { TeamChooserShellComponent } from '@features/teams/choosing/team-chooser-shell.component';
import type { TrainingGroup } from '@features/teams/records/training-group';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { DateTimeControlShellComponent } from '@forms/controls/date-time/date-time-control-shell.component';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { DynamicMultipliedValueControlShellComponent } from '@forms/controls/dynamic-multiplied-value/dynamic-multiplied-value-control-shell.component';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import type {
  StoredFileEvent,
  UploadedFileEvent,
} from '@forms/controls/file-upload/versatile-file-upload-control.component';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { WysiwygControlShellComponent } from '@forms/controls/rich-text/wysiwyg-control-shell.component';
import { DEFAULT_WYSIWYG_EXTENSIONS } from '@forms/controls/rich-text/wysiwyg-extension';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { FormOptionalItemComponent } from '@forms/optional-item/form-optional-item.component';
import { FormErrorsComponent } from '@forms/validation-display/form-errors.component';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { DraftsApiModule } from '../drafts/drafts-api.module';
import { Post } from '../records/post';
import { PostAttachment, PostAttachmentType } from '../records/post-attachment';
import { postCustomId } from '../records/post-drafts';
import { PostImage } from '../records/post-image';
import { BaseDraftFormComponent, type DraftData } from './base-draft-form.component';
import type { GalleryPicture } from './gallery-picture';
import { GalleryUploadComponent, MAX_FILE_SIZE } from './gallery-upload.component';
import { createPostFormGroup } from './post-form-group';
import { type OptionalSection, PostFormIconsComponent } from './post-form-icons.component';
import { type PostingRights, PostFormSection, canManageAnySections } from './post-form-section';

const FEWEST_OPTIONS = 2;
/** Until a new section has its place. */
const SETTLE_MS = 100;

interface UploadedFile {
  id: number;
  name: string;
  filename: string;
}

/** Writes a post, with a poll, pictures and attachments where the team allows them, and changes one later. */
@Component({
  selector: 'qor-post-form',
  imports: [
    ActiveMemberAsAuthorItemComponent,
    AlertComponent,
    ButtonComponent,
    CheckboxControlShellComponent,
    DateTimeControlShellComponent,
    DocumentIdControlComponent,
    DraftsApiModule,
    DynamicMultipliedValueControlShellComponent,
    FileUploadControlShellComponent,
    FormErrorsComponent,
    FormOptionalItemComponent,
    GalleryUploadComponent,
    ModalFormFooterComponent,
    NumberControlShellComponent,
    PostFormIconsComponent,
    ReactiveFormsModule,
    TeamsApiModule,
    TextControlShellComponent,
    TranslocoPipe,
    WysiwygControlShellComponent,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-active-member-as-author-item [showAge]="false" />
      <qor-text-control
        formControlName="title"
        [label]="'modules.posts/labels.title.val' | transloco"
        [labelOnTop]="true"
        [placeholder]="'modules.posts/labels.title.desc' | transloco"
      />
      <qor-wysiwyg-control
        #text
        formControlName="content"
        [autoSize]="{ minRows: 2, maxRows: 16 }"
        [extensions]="wysiwygExtensions"
        [label]="'modules.posts/labels.content.val' | transloco"
        [labelOnTop]="true"
      />
      @let shown = sections();
      @if (shown.survey) {
        <qor-form-optional-item
          #section
          data-section="survey"
          [isRemovable]="!editingPost().id"
          [title]="'modules.posts/labels.survey.val' | transloco"
          (removeClick)="toggleSectionWithConfirm(names.survey)"
        >
          <qor-dynamic-multiplied-value-control
            formControlName="choices"
            [minValuesCount]="2"
            [multipliedDynamicControlComponentConfiguration]="pollFormControl"
            [singleControlValidators]="optionValidators"
          />
          <qor-number-control
            formControlName="choice_limit"
            [label]="'modules.posts/surveys.labels.max_options_count.val' | transloco"
            [labelOnTop]="true"
            [max]="shown.optionsCount || null"
            [placeholder]="'modules.posts/surveys.hints.unlimited_max_options.val' | transloco"
            [showUiStepper]="true"
          />
          <qor-checkbox-control
            formControlName="has_due_date"
            [label]="'modules.posts/surveys.labels.set_poll_ending_date.val' | transloco"
            [labelOnTop]="true"
          />
          @if (shown.hasDueDate) {
            <qor-date-time-control
              formControlName="can_vote_until"
              [label]="'modules.posts/surveys.labels.poll_ending_at.val' | transloco"
              [labelOnTop]="true"
            />
          }
        </qor-form-optional-item>
      }
      @if (shown.images) {
        <qor-form-optional-item
          #section
          data-section="images"
          [title]="'modules.posts/images.labels.photo_gallery.val' | transloco"
          (removeClick)="toggleSectionWithConfirm(names.images)"
        >
          <qor-gallery-upload [uploadedImages]="uploadedImages()" (imagesListChange)="imagesListChanged($event)" />
        </qor-form-optional-item>
      }
      @if (shown.attachments) {
        <qor-form-optional-item
          #section
          data-section="attachments"
          [title]="'shared/labels.attachments.val' | transloco"
          (removeClick)="toggleSectionWithConfirm(names.attachments)"
        >
          @if (can(names.documents)) {
            <qor-document-id-control
              formControlName="documents"
              mode="multiple"
              [label]="'modules.posts/actions.add_attachments.desc' | transloco"
              [labelOnTop]="true"
              [placeholder]="'modules.posts/actions.choose_documents.val' | transloco"
            />
          }
          @if (can(names.attachments)) {
            <qor-file-upload-control
              formControlName="attachments"
              [allowMultiple]="true"
              [allowOpen]="true"
              [allowRemove]="true"
              [fileType]="fileType"
              [maxFileSize]="maxFileSize"
              [showFileList]="true"
              (fileDelete)="handleFileDelete($event)"
              (fileUpload)="handleFileUpload($event)"
            />
          }
        </qor-form-optional-item>
      }
      @if (shown.isSilent) {
        <qor-alert
          #section
          data-section="notify"
          qorAtom="warning"
          [content]="'modules.posts/hints.creating_post_without_notifications.val' | transloco"
        />
      }
      @if (shown.isWithoutComments) {
        <qor-alert
          #section
          data-section="comments"
          qorAtom="warning"
          [content]="'modules.posts/hints.creating_post_without_comments.val' | transloco"
        />
      }
      <qor-form-errors />
    </form>
    <qor-modal-form-footer>
      <qor-post-form-icons
        [changes]="changes()"
        [form]="form"
        [isPublished]="!!editingPost().id"
        [otherTeamsCount]="shown.otherTeamsCount"
        [rights]="rights()"
        (optionToggle)="toggleFormControlValue($event)"
        (sectionToggle)="toggleSectionWithConfirm($event)"
        (teamsChoice)="selectTrainingGroups()"
      />
      @if (editingPost().draft_id; as draftId) {
        <qor-button
          color="danger"
          fill="outline"
          [isDisabled]="isLoading() === true"
          [isLoading]="isDraftDeleting() === true"
          (click)="deleteDraft(draftId)"
          >{{ 'modules.drafts/actions.delete.val' | transloco }}</qor-button
        >
      }
      <qor-button [isLoading]="isLoading() === true" (click)="submitForm()">{{
        (editingPost().id ? 'shared/actions.save.val' : 'shared/actions.create.val') | transloco
      }}</qor-button>
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }

    form {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-3);
    }
  `,
})
export class PostFormComponent extends BaseDraftFormComponent<Post> {
  private readonly teamsApi = inject(GeneralTeamsApiService);
  private readonly trainingGroups = inject(TrainingGroupsApiService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly questions = inject(ConfirmService);
  private readonly dialogs = inject(DialogService);
  private readonly texts = inject(TranslocoService);
  private readonly errors = inject(ErrorHandler);
  private readonly text = viewChild.required<WysiwygControlShellComponent>('text');
  private readonly sectionElements = viewChildren('section', { read: ElementRef<HTMLElement> });

  /** Whose wall the post stands on. */
  readonly teamId = input<number | null>(null);

  readonly form = createPostFormGroup();
  readonly formDraftOptions = {
    message: 'modules.posts/hints.save_draft.title',
    description: 'modules.posts/hints.save_draft.desc',
    reference_type: REFERENCE_TYPE.post,
  };

  protected readonly names = PostFormSection;
  protected readonly maxFileSize = MAX_FILE_SIZE;
  protected readonly fileType = FileRelationType.boardPostAttachment;
  protected readonly wysiwygExtensions = DEFAULT_WYSIWYG_EXTENSIONS;
  protected readonly optionValidators = [Validators.required, Validators.pattern(/\S/)];
  protected readonly pollFormControl: ControlComponentConfiguration = {
    component: TextControlShellComponent,
    componentStaticInputs: {
      labelOnTop: true,
      placeholder: this.texts.translate('modules.posts/surveys.labels.type_poll_option.val'),
    },
  };

  /** What the form was opened with: nothing yet, a post of the wall, or a draft. */
  protected readonly editingPost = signal(new Post());
  /** In the order of the gallery; the gallery reorders this very list. */
  protected readonly uploadedImages = signal<GalleryPicture[]>([]);
  private uploadedAttachments: UploadedFile[] = [];

  protected readonly changes = toSignal(this.form.events);
  protected readonly isLoading = toSignal(this.modalFormProperties?.isLoading$ ?? of(false));
  protected readonly isDraftDeleting = toSignal(this.isDraftDeleting$);

  private readonly team$ = toObservable(this.teamId).pipe(
    filter((id) => !!id),
    switchMap((id) =>
      this.teamsApi.getSingle(id as number).pipe(
        catchError((error: unknown) => {
          this.errors.handleError(error);
          return EMPTY;
        }),
      ),
    ),
  );
  private readonly rights$ = this.team$.pipe(
    map((team): PostingRights => {
      const mayManage = { object: team, permission: 'manage', relatedObjectType: REFERENCE_TYPE.post };
      return this.permissions.canActiveMember(mayManage) || (team.evaluated_configuration ?? false);
    }),
  );
  /** Unknown until the team has come: until then nothing but the text is allowed. */
  protected readonly rights = toSignal(this.rights$);

  protected readonly sections = computed(() => {
    this.changes();
    const { controls } = this.form;
    const isNew = !this.editingPost().id;
    return {
      survey: !!controls.with_survey.value && this.can(PostFormSection.survey),
      images: controls.images.enabled && this.can(PostFormSection.images),
      attachments: controls.attachments.enabled && this.can(PostFormSection.attachments, PostFormSection.documents),
      isSilent: isNew && !controls.notify.value && this.can(PostFormSection.notify),
      isWithoutComments: !controls.comments_enabled.value && this.can(PostFormSection.comments),
      optionsCount: controls.choices.value?.length ?? 0,
      hasDueDate: !!controls.has_due_date.value,
      otherTeamsCount: (controls.team_chooser.value.team_ids ?? []).filter((id) => id !== this.teamId()).length,
    };
  });

  constructor() {
    super();
    this.observeSurveyChoices();
    this.observeScrollableElementsChanges();
  }

  setDefaults(post: Post): void {
    const files = post.fileAttachments;
    const choices = (post.id ? post.survey_choices?.map(({ label }) => label ?? '') : post.choices) ?? [];
    this.editingPost.set(post);
    this.uploadedImages.set(
      (post.images ?? []).map(({ image_id, name, description }) => ({
        id: image_id as number,
        name: name ?? '',
        filename: name ?? '',
        description,
      })),
    );
    this.uploadedAttachments = files.map(({ relation_id, name, filename }) => ({
      id: relation_id as number,
      name: name ?? '',
      filename: filename ?? '',
    }));
    this.form.patchValue({
      title: post.title ?? null,
      content: post.content ?? null,
      can_vote_until: post.can_vote_until ?? null,
      choice_limit: post.choice_limit ?? null,
      with_survey: !!post.with_survey,
      choices,
      documents: post.documentAttachments.map(({ relation_id }) => relation_id as number),
      attachments: files.map(({ relation_id }) => relation_id as number),
      is_pinned: !!post.is_pinned,
      comments_enabled: post.comments_enabled ?? true,
      notify: false,
      has_due_date: !!post.can_vote_until,
      team_chooser: {
        is_for_club: false,
        team_ids: post.team_ids ?? [],
        with_training_groups: !!post.training_group_ids?.length,
        training_group_ids: post.training_group_ids ?? [],
      },
    });
    const { attachments, images, choices: options } = this.form.controls;
    if (post.attachments?.length) attachments.enable();
    if (post.images?.length) images.enable();
    if (!post.id && post.with_survey) options.enable();
    this.setInitialNotifyAndCommentsEnabled(post);
    if (!post.id && !post.draft_id) this.text().focus();
  }

  override getDraftData(): DraftData<Post> {
    const { id, draft_id, survey_choices } = this.editingPost();
    const value = this.form.getRawValue();
    const { choices, team_chooser } = this.form.controls;
    const teamId = this.teamId();
    const payload = new Post({
      title: value.title,
      content: value.content,
      choice_limit: value.choice_limit,
      is_pinned: value.is_pinned,
      comments_enabled: value.comments_enabled,
      notify: value.notify,
      id,
      draft_id,
      survey_choices,
      can_vote_until: value.has_due_date ? value.can_vote_until : null,
      with_survey: choices.enabled || (!!id && value.with_survey),
      choices: choices.enabled ? value.choices : [],
      attachments: this.getFormAttachments(),
      images: this.getFormImages(),
      training_group_ids: team_chooser.value.training_group_ids,
      team_ids: this.getTeamIds(),
      ...(teamId && { team_id: teamId }),
    });
    return { payload, customId: teamId ? postCustomId(teamId) : null };
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { payload } = this.getDraftData();
    const { id, draft_id, content } = this.editingPost();
    this.emitValue(
      new Post({
        ...payload,
        notify: !payload.id && payload.notify,
        // The gateway has more of a text than it hands out here.
        ...(id && !draft_id && payload.content === (content ?? null) && { content: undefined }),
      }),
    );
  }

  protected can(...sections: PostFormSection[]): boolean {
    return canManageAnySections(this.rights(), sections);
  }

  /** A section with something in it goes only after a question. */
  protected toggleSectionWithConfirm(section: OptionalSection): void {
    if (section === PostFormSection.survey && this.editingPost().id) return;
    const control = this.controlOf(section);
    if (!control.enabled || !this.shouldShowConfirm(section)) return this.toggleSection(section);
    this.questions
      .confirm({ message: 'shared/actions.remove.title', entityName: this.getSectionName(section) })
      .subscribe(() => this.afterRemoveSection(section));
  }

  protected toggleFormControlValue(control: FormControl<boolean | null>): void {
    control.setValue(!control.value);
    if (this.editingPost().draft_id) this.form.markAsTouched();
  }

  protected handleFileUpload({ fileId, file }: UploadedFileEvent): void {
    const added = { id: fileId, name: stripFileExtension(file.name), filename: file.name };
    this.uploadedAttachments = [...this.uploadedAttachments, added];
    this.form.markAsTouched();
  }

  protected handleFileDelete({ fileId }: StoredFileEvent): void {
    this.uploadedAttachments = this.uploadedAttachments.filter(({ id }) => id !== fileId);
    this.form.markAsTouched();
  }

  protected imagesListChanged(images: GalleryPicture[]): void {
    this.uploadedImages.set(images);
    this.form.markAsTouched();
  }

  /** The further walls and groups that get the post as well. */
  protected selectTrainingGroups(): void {
    const teamId = this.teamId();
    this.team$
      .pipe(
        take(1),
        switchMap((team) =>
          this.dialogs.openDialog<unknown>({
            title$: this.texts.selectTranslate('modules.events/labels.teams.val'),
            componentData: { standaloneComponent: TeamChooserShellComponent },
            componentParams: {
              seasonId: team.season_id ?? AdditionalSeasonChoice.allActiveSeasons,
              teamChooserFormGroup: this.form.controls.team_chooser,
              standaloneModalComponent: true,
              hideTrainingGroupsLabel: true,
              hiddenTeamIds: teamId ? [teamId] : [],
              endpointType: 'general',
              permissionForRelatedObject: { permission: 'create', relatedObjectType: REFERENCE_TYPE.post },
            },
            primaryButton: {
              icon: ICON_SUBMIT_BUTTON,
              text$: this.texts.selectTranslate('shared/actions.ok.val'),
            },
          }),
        ),
        ignoreElements(),
        endWith(null),
        switchMap(() => this.trainingGroups.getAllByTeams(this.getTeamIds())),
        catchError((error: unknown) => {
          this.errors.handleError(error);
          return EMPTY;
        }),
        takeUntilDestroyed({ destroyRef: this.ownDestroyRef }),
      )
      .subscribe((groups) => this.keepTrainingGroups(groups));
  }

  private getTeamIds(): number[] {
    const teamId = this.teamId();
    return [...new Set([...(this.form.controls.team_chooser.value.team_ids ?? []), ...(teamId ? [teamId] : [])])];
  }

  /** Groups of teams that are no longer chosen go: nobody sees them any more. */
  private keepTrainingGroups(groups: readonly TrainingGroup[]): void {
    const { training_group_ids } = this.form.controls.team_chooser.controls;
    const offered = new Set(groups.map(({ id }) => id));
    training_group_ids.setValue((training_group_ids.value ?? []).filter((id) => offered.has(id)));
  }

  /** New posts use what the team allows. A draft keeps what was chosen, and a post what it has. */
  private setInitialNotifyAndCommentsEnabled({ id, draft_id, notify, comments_enabled }: Post): void {
    if (id) return;
    this.rights$.pipe(take(1), takeUntilDestroyed({ destroyRef: this.ownDestroyRef })).subscribe(() =>
      this.form.patchValue({
        notify: this.can(PostFormSection.notify) && (!draft_id || !!notify),
        comments_enabled: this.can(PostFormSection.comments) && (!draft_id || comments_enabled !== false),
      }),
    );
  }

  private controlOf(section: OptionalSection) {
    const { choices, images, attachments } = this.form.controls;
    return { survey: choices, images, attachments }[section];
  }

  private toggleSection(section: OptionalSection): void {
    const { with_survey } = this.form.controls;
    const control = this.controlOf(section);
    if (section === PostFormSection.survey) with_survey.setValue(!with_survey.value);
    setEnabled(!control.enabled, control);
  }

  private shouldShowConfirm(section: OptionalSection): boolean {
    const { choices, documents } = this.form.controls;
    if (section === PostFormSection.images) return this.uploadedImages().length > 0;
    if (section === PostFormSection.survey) return (choices.value ?? []).some((option) => !!option?.trim());
    return this.uploadedAttachments.length + (documents.value?.length ?? 0) > 0;
  }

  private getSectionName(section: OptionalSection): string {
    const keys = {
      survey: 'modules.posts/labels.survey.val',
      images: 'modules.posts/images.labels.photo_gallery.val',
      attachments: 'shared/labels.attachments.val',
    };
    return this.texts.translate(keys[section]);
  }

  private afterRemoveSection(section: OptionalSection): void {
    const { attachments, documents, choices } = this.form.controls;
    this.toggleSection(section);
    if (section === PostFormSection.images) this.uploadedImages.set([]);
    if (section === PostFormSection.survey) choices.setValue([]);
    if (section === PostFormSection.attachments) {
      this.uploadedAttachments = [];
      attachments.setValue([]);
      documents.setValue([]);
    }
    this.form.markAsTouched();
  }

  private getFormAttachments(): PostAttachment[] {
    const { attachments, documents } = this.form.controls;
    if (!attachments.enabled) return [];
    const files = this.uploadedAttachments.map(
      ({ id, name, filename }) =>
        new PostAttachment({ name, filename, relation_id: id, type: PostAttachmentType.file }),
    );
    const chosen = (documents.value ?? []).map(
      (id) => new PostAttachment({ name: null, relation_id: id, type: PostAttachmentType.document }),
    );
    return [...files, ...chosen];
  }

  private getFormImages(): PostImage[] {
    if (!this.form.controls.images.enabled) return [];
    return this.uploadedImages().map(
      ({ id, name, description }, position) =>
        new PostImage({ image_id: id, name, description: description || null, position }),
    );
  }

  /** Nobody can choose more options than there are. */
  private observeSurveyChoices(): void {
    const { choices, choice_limit } = this.form.controls;
    choices.valueChanges.pipe(takeUntilDestroyed()).subscribe((options) => {
      const count = options?.length ?? 0;
      if (count >= FEWEST_OPTIONS && (choice_limit.value ?? 0) > count) choice_limit.setValue(count);
    });
  }

  /** Leads to a section that has just been added. */
  private observeScrollableElementsChanges(): void {
    // What a post brings along shows once the team's rights are known: nobody has added it.
    const areRightsKnown$ = toObservable(this.rights).pipe(filter((rights) => rights !== undefined));
    combineLatest([toObservable(this.sectionElements), areRightsKnown$])
      .pipe(
        debounceTime(SETTLE_MS),
        map(([sections]) => sections.map(({ nativeElement }) => nativeElement as HTMLElement)),
        pairwise(),
        takeUntilDestroyed(),
      )
      .subscribe(([before, now]) => {
        const [added, ...others] = now.filter((section) => !before.includes(section));
        if (!others.length) bringIntoSight(added);
      });
  }
}
