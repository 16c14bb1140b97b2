import { JsonPipe } from '@angular/common';
import { Component, Input, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { map, merge, of } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { TeamChooserShellComponent } from '@features/teams/choosing/team-chooser-shell.component';
import type { TeamChooserFormGroup } from '@features/teams/choosing/team-chooser-form';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { GalleryValueComponent } from '../frame/gallery-value.component';

type SeasonId = number | AdditionalSeasonChoice;

@Component({
  selector: 'qor-gallery-team-chooser-dialog',
  imports: [TeamChooserShellComponent],
  template: `
    <qor-team-chooser
      endpointType="general"
      [canBeForClub]="true"
      [permissionForRelatedObject]="permission"
      [seasonId]="seasonId"
      [teamChooserFormGroup]="form"
    />
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
class TeamChooserDialogComponent {
  @Input() form?: TeamChooserFormGroup;
  @Input() seasonId: SeasonId = AdditionalSeasonChoice.allActiveSeasons;

  protected readonly permission = { permission: 'write', relatedObjectType: REFERENCE_TYPE.event };
}

@Component({
  selector: 'qor-gallery-team-chooser',
  imports: [ButtonComponent, GalleryExampleComponent, GalleryValueComponent, JsonPipe],
  template: `
    <qor-gallery-example heading="Whom an event is for">
      <qor-button (click)="open()">Choose teams</qor-button>
      <qor-button fill="outline" (click)="seasonId.set(1)">Take last season</qor-button>
      <qor-gallery-value name="Season">{{ seasonId() }}</qor-gallery-value>
      <qor-gallery-value name="Value">{{ value() | json }}</qor-gallery-value>
      <qor-gallery-value name="Valid">{{ form.valid }}</qor-gallery-value>
    </qor-gallery-example>
  `,
  styles: `
    qor-button {
      margin-bottom: var(--qor-space-3);
    }
  `,
})
export class TeamChooserPage {
  private readonly dialogs = inject(DialogService);

  protected readonly seasonId = signal<SeasonId>(AdditionalSeasonChoice.allActiveSeasons);
  protected readonly form: TeamChooserFormGroup = new FormGroup({
    is_for_club: new FormControl<boolean | null>(false),
    team_ids: new FormControl<number[] | null>([], Validators.required),
    with_training_groups: new FormControl<boolean | null>(false),
    training_group_ids: new FormControl<number[] | null>([]),
  });
  /** What the event form would send. */
  protected readonly value = toSignal(
    merge(of(null), this.form.valueChanges, this.form.statusChanges).pipe(map(() => ({ ...this.form.value }))),
  );

  protected open(): void {
    this.dialogs
      .openDialog({
        title$: of('Teams'),
        componentData: { standaloneComponent: TeamChooserDialogComponent },
        componentParams: { form: this.form, seasonId: this.seasonId() },
      })
      .subscribe();
  }
}
