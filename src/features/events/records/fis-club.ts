import { Field } from '@core/entity/field';
import { FisValidity } from './fis-validity';

export class FisClub extends FisValidity {
  @Field('String') key!: string;
  @Field('String') name?: string | null;
  @Field('String') logo_url?: string | null;
  @Field('String') profile_web_url?: string | null;
  @Field('String') profile_fis_url?: string | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;

  get id(): string {
    return this.key;
  }
}
