import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { FisModuleLink } from './fis-module-link';

/** The federation's tables that a web page can show. */
export type FisModuleKind = 'competition_table' | 'matches_table' | 'players_table' | 'player_roster' | 'coach_roster';

export class FisModules extends BaseEntity implements Partial<Record<FisModuleKind, FisModuleLink | null>> {
  @Field('String') js_url?: string | null;
  @Field(FisModuleLink) competition_table?: FisModuleLink | null;
  @Field(FisModuleLink) matches_table?: FisModuleLink | null;
  @Field(FisModuleLink) players_table?: FisModuleLink | null;
  @Field(FisModuleLink) player_roster?: FisModuleLink | null;
  @Field(FisModuleLink) coach_roster?: FisModuleLink | null;
}
