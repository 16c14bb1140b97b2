import { Component, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { FileRelationType } from '@core/files/file-relation-type';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { DateTimeControlShellComponent } from '@forms/controls/date-time/date-time-control-shell.component';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { WysiwygControlShellComponent } from '@forms/controls/rich-text/wysiwyg-control-shell.component';
import { DEFAULT_WYSIWYG_EXTENSIONS } from '@forms/controls/rich-text/wysiwyg-extension';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { FormOptionalItemComponent } from '@forms/optional-item/form-optional-item.component';
import { EventAttachment } from '../../records/event-attachment';
import { type AttachmentFactory, AttachmentsControlComponent } from '../attachments/attachments-control.component';
import type { EventFormGroup } from './event-form-group';
import { EventFormSection, type OptionalSection } from './event-form-section';
import { endsTooEarly } from './link-event-form';

/** What an event may have beside a name, a time and a place. */
@Component({
  selector: 'qor-event-form-sections',
  imports: [
    AttachmentsControlComponent,
    DateControlShellComponent,
    DateTimeControlShellComponent,
    EnumeratorControlComponent,
    FormOptionalItemComponent,
    NumberControlShellComponent,
    ReactiveFormsModule,
    TranslocoPipe,
    WysiwygControlShellComponent,
  ],
  template: `
    @let controls = form().controls;
    <ng-container [formGroup]="form()">
      @for (section of sections(); track section.id) {
        <qor-form-optional-item
          [attr.data-section]="section.id"
          [title]="section.name | transloco"
          (removeClick)="removeSection.emit(section)"
        >
          @switch (section.id) {
            @case (Section.description) {
              <qor-wysiwyg-control
                formControlName="description"
                [autoSize]="{ minRows: 2, maxRows: 16 }"
                [extensions]="extensions"
                [label]="'shared/labels.description.val' | transloco"
                [labelOnTop]="true"
              />
            }
            @case (Section.period) {
              <qor-enumerator-control
                formControlName="period_type"
                [enumerator]="enumerators.event_period_type"
                [label]="'modules.events/labels.period.val' | transloco"
                [modificationFunction]="withoutEmpty"
              />
              @if (controls.repetition_end.enabled && controls.period_type.value) {
                <qor-date-control
                  formControlName="repetition_end"
                  [disabledDate]="isBeforeStart"
                  [label]="'modules.events/labels.repetition_end.val' | transloco"
                />
              }
            }
            @case (Section.capacity) {
              <div class="pair">
                <qor-number-control
                  formControlName="capacity_main"
                  [label]="'modules.events/labels.capacity.abbr' | transloco"
                  [labelOnTop]="true"
                  [placeholder]="
                    (
                      'modules.events/labels.available_capacity_count_variable.val'
                      | transloco: { availableCapacity: null }
                    ).toLowerCase()
                  "
                />
                @if (controls.capacity_alt.enabled) {
                  <qor-number-control
                    formControlName="capacity_alt"
                    [label]="'modules.events/labels.capacity_for_alternates.abbr' | transloco"
                    [labelOnTop]="true"
                    [min]="0"
                    [placeholder]="('shared/labels.not_set.val' | transloco).toLowerCase()"
                  />
                }
              </div>
            }
            @case (Section.upcomingNotification) {
              <qor-enumerator-control
                enumeratorType="number"
                formControlName="upcoming_notification_type"
                [enumerator]="enumerators.event_upcoming_notification_type"
                [label]="'modules.events/labels.upcoming_notification_type.val' | transloco"
                [modificationFunction]="withoutEmpty"
              />
              @if (controls.notify_upcoming_at.enabled) {
                <qor-date-time-control
                  formControlName="notify_upcoming_at"
                  [label]="'modules.events/labels.upcoming_notification_date.val' | transloco"
                />
              }
            }
            @case (Section.attachments) {
              <qor-attachments-control
                formControlName="attachments"
                [attachmentFactoryFn]="createAttachment"
                [documentControlLabel]="'modules.events/actions.add_attachments.desc' | transloco"
                [fileType]="fileType"
              />
            }
          }
        </qor-form-optional-item>
      }
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
    }

    :host:not(:has(*)) {
      display: none;
    }

    .pair {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 8rem), 1fr));
      gap: var(--qor-space-3);
    }
  `,
})
export class EventFormSectionsComponent {
  readonly form = input.required<EventFormGroup>();
  /** Those that are on. The list is a new one with every change of the form, which draws the fields anew. */
  readonly sections = input.required<readonly OptionalSection[]>();

  readonly removeSection = output<OptionalSection>();

  protected readonly Section = EventFormSection;
  protected readonly enumerators = EnumeratorName;
  protected readonly extensions = DEFAULT_WYSIWYG_EXTENSIONS;
  protected readonly fileType = FileRelationType.eventAttachment;

  protected readonly isBeforeStart = (day: Date): boolean => endsTooEarly(day, this.form().controls.range.value);

  protected readonly createAttachment: AttachmentFactory = (data, type) => new EventAttachment({ ...data, type });

  protected readonly withoutEmpty = (options: readonly SelectControlOption[]): readonly SelectControlOption[] =>
    options.filter(({ value }) => !!value);
}
