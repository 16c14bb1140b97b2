import { Component, viewChildren } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type AbstractControl, FormArray, FormGroup } from '@angular/forms';
import { DynamicFormArrayDirective } from './dynamic-form-array.directive';
import { DynamicFormGroupDirective } from './dynamic-form-group.directive';

@Component({
  imports: [DynamicFormArrayDirective, DynamicFormGroupDirective],
  template: `
    <div [qorDynamicFormGroup]="group">
      <div name="contacts" label="Contacts" [qorDynamicFormArray]="list">
        <div label="" [name]="0" [qorDynamicFormGroup]="group">
          <div name="phones" label="Phones" [qorDynamicFormArray]="list">
            <div label="Mobile" [name]="2" [qorDynamicFormGroup]="group"></div>
          </div>
        </div>
      </div>
    </div>
  `,
})
class NestedComponent {
  readonly group = new FormGroup({});
  readonly list = new FormArray<AbstractControl>([]);
  readonly groups = viewChildren(DynamicFormGroupDirective);
}

describe('DynamicFormPart', () => {
  it('knows the place of every field', () => {
    const fixture = TestBed.createComponent(NestedComponent);
    fixture.detectChanges();
    const places = fixture.componentInstance
      .groups()
      .map((part) => [
        part.getFieldFullPath('email'),
        part.createFieldFullLabel('E-mail'),
        part.createFieldFullLabel(''),
      ]);
    expect(places).toEqual([
      ['email', 'E-mail', undefined],
      ['contacts.0.email', 'Contacts 1 - E-mail', 'Contacts 1'],
      ['contacts.0.phones.2.email', 'Contacts 1 - Phones 3 - Mobile - E-mail', 'Contacts 1 - Phones 3 - Mobile'],
    ]);
  });
});
