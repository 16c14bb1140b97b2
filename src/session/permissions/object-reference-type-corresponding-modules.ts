import { AppModuleName as Module } from '@core/pages/app-module-name';

/** All of the modules are needed; none for an empty list. With several lists one of them is enough. */
export type CorrespondingModules = readonly Module[] | readonly (readonly Module[])[];

const { settings } = Module;

/** The modules whose rights decide about a kind of record, and the reference types of these kinds. */
const TYPES_OF_MODULES: readonly (readonly [modules: CorrespondingModules, referenceTypes: readonly number[]])[] = [
  [[], [0, 3, 4, 7, 15, 19, 55, 59, 66, 69, 72, 73, 74, 76, 80, 82, 116, 117]],
  [[Module.banners], [1, 87, 88, 89, 90]],
  [[Module.teams], [2, 43, 47]],
  [[Module.consents], [5, 6]],
  [[Module.documents], [8, 9]],
  [
    [Module.events, settings],
    [10, 14, 81],
  ],
  [[Module.events], [11, 12, 13, 99]],
  [[Module.fis], [16, 17, 18, 48, 49, 50, 51, 52]],
  [[Module.mailing], [20, 21, 22]],
  [[Module.members], [23, 25, 27, 30, 60, 61]],
  [[Module.memberAccounts], [24, 28, 29, 56, 57]],
  [
    [Module.members, settings],
    [26, 31, 79],
  ],
  [
    [
      [Module.teamMembers, settings],
      [Module.members, settings],
    ],
    [32],
  ],
  [
    [Module.payments, settings],
    [33, 36, 53, 67],
  ],
  [[Module.payments], [34, 35, 68, 75, 77, 78]],
  [[Module.transactions], [37, 38, 54]],
  [[Module.places], [39]],
  [[Module.places, settings], [40]],
  [[Module.seasons], [41, 92]],
  [[Module.secretariatRequests], [42, 63, 64]],
  [[Module.teams, settings], [44]],
  [[Module.teamMembers], [45]],
  [[Module.teamMembers, settings], [46]],
  [[Module.permissions], [58]],
  [[Module.secretariatRequests, settings], [62]],
  [[Module.club], [65]],
  [[settings], [70, 71]],
  [[Module.logs], [83, 84]],
  [[Module.events, Module.places, settings], [96]],
  [
    [Module.signups, settings],
    [100, 101, 103, 104],
  ],
  [[Module.signups], [102, 108, 109, 111, 112, 113, 114]],
];

export const OBJECT_REFERENCE_TYPE_CORRESPONDING_MODULES: ReadonlyMap<number, CorrespondingModules> = new Map(
  TYPES_OF_MODULES.flatMap(([modules, referenceTypes]) => referenceTypes.map((type) => [type, modules] as const)),
);
