import type { FormControl, FormGroup } from '@angular/forms';

/** Whom an event or a post is for. The form that opens the chooser owns it and reads it afterwards. */
export type TeamChooserFormGroup = FormGroup<{
  is_for_club: FormControl<boolean | null>;
  team_ids: FormControl<number[] | null>;
  /** Enabled while a chosen team has training groups. */
  with_training_groups: FormControl<boolean | null>;
  /** Also of teams that are no longer chosen. */
  training_group_ids: FormControl<number[] | null>;
}>;
