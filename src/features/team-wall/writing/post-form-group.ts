import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { TeamChooserFormGroup } from '@features/teams/choosing/team-chooser-form';

const LONGEST_TITLE = 40;

/** The sections `choices`, `images` and `attachments` are part of the post while their control is enabled. */
export type PostFormGroup = ReturnType<typeof createPostFormGroup>;

export function createPostFormGroup() {
  const teamChooser: TeamChooserFormGroup = new FormGroup({
    is_for_club: new FormControl<boolean | null>(false),
    team_ids: new FormControl<number[] | null>([]),
    with_training_groups: new FormControl<boolean | null>(false),
    training_group_ids: new FormControl<number[] | null>([]),
  });
  return new FormGroup({
    title: new FormControl<string | null>(null, Validators.maxLength(LONGEST_TITLE)),
    content: new FormControl<string | null>(null, Validators.required),
    choices: new FormControl<string[] | null>({ value: [], disabled: true }),
    /** Ids of uploaded files. */
    attachments: new FormControl<number[] | null>({ value: [], disabled: true }),
    /** Ids of documents of the club. */
    documents: new FormControl<number[] | null>([]),
    /** Holds nothing; the pictures stand in a list of their own. */
    images: new FormControl<null>({ value: null, disabled: true }),
    choice_limit: new FormControl<number | null>(1),
    can_vote_until: new FormControl<Date | null>(null),
    with_survey: new FormControl<boolean | null>(false),
    is_pinned: new FormControl<boolean | null>(false),
    comments_enabled: new FormControl<boolean | null>(true),
    notify: new FormControl<boolean | null>(true),
    has_due_date: new FormControl<boolean | null>(false),
    team_chooser: teamChooser,
  });
}
