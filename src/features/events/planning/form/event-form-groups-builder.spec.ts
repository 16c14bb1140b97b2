import { TestBed } from '@angular/core/testing';
import { markFormAsValidated } from '@forms/validation/mark-form-as-validated';
import { Event } from '../../records/event';
import { EventFormGroupsBuilder } from './event-form-groups-builder.service';

describe('EventFormGroupsBuilder', () => {
  const create = () =>
    TestBed.configureTestingModule({ providers: [EventFormGroupsBuilder] }).inject(EventFormGroupsBuilder);

  it('starts a new event with its defaults, and an event with its own values', () => {
    const builder = create();
    const event = new Event({
      is_active: false,
      capacity_main: 0,
      capacity_alt: null,
      team_ids: [5],
      training_group_ids: [9],
    });
    const valuesOf = (of?: Event) => ({
      ...builder.buildTeamChooserFormGroup(of).value,
      ...builder.buildExtraPartFormGroup(of).value,
      ...builder.buildIsActiveChooserFormGroup(of).value,
      ...builder.buildCapacityChooserFormGroup(of).value,
    });
    expect(valuesOf()).toEqual({
      is_for_club: false,
      team_ids: [],
      with_training_groups: false,
      training_group_ids: [],
      comments_enabled: true,
      attendance_visibility: 1,
      visible_on_web: false,
      is_active: true,
      capacity_main: null,
      capacity_alt: 0,
    });
    expect(valuesOf(event)).toMatchObject({
      team_ids: [],
      with_training_groups: true,
      is_active: false,
      capacity_main: 0,
      capacity_alt: null,
    });
  });

  it('gives the base part as fields of an event, and knows where refusals belong', () => {
    const range = { from: new Date(2027, 0, 4, 18), to: new Date(2027, 0, 4, 17) };
    const group = create().buildBaseFormPartFormGroup(
      new Event({ name: 'Training', event_type_id: 1, place_id: 5, range }),
    );
    expect(group.provideEventData()).toMatchObject({ name: 'Training', event_type_id: 1, place_id: 5, range });
    expect(group.provideValidatorFieldsMap()).toMatchObject({
      place_id: 'placeChooser.place_id',
      range: 'rangeChooser.range',
      name: 'name',
    });
    markFormAsValidated(group);
    expect(group.get('rangeChooser.range.to')?.errors).toHaveProperty('valueMustBeGreaterThan');
  });
});
