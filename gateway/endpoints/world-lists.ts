/*
 * Answers requests for the lists of countries, languages, dial codes and icons, and serves flags
 * and icons as SVG. The lists are put into the reader's language where they have names and go out
 * through `listed`; the drawings go out as bytes with a cache header. The icon names are read from
 * the package folder once, when the module loads, and then serve both the list and the check on a
 * single icon.
 */
import { readFileSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { bytes } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { listed } from '../core/lists.ts';
import { Refusal } from '../core/refusal.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { countries, describeCountry, nameOf } from '../data/countries.ts';
import { flag } from '../data/drawings/flag.ts';
import { languages } from '../data/languages.ts';

const KEPT = { 'Cache-Control': 'public, max-age=86400' };
const iconFolder = join(dirname(fileURLToPath(import.meta.resolve('@phosphor-icons/core'))), '../assets/regular');
/**
 * A file "bell.svg" gives the id "bell". Icons added to the folder later aren't known until the
 * process restarts.
 */
const iconIds = readdirSync(iconFolder).map((file) => file.replace('.svg', ''));

export const routes: RouteTable = {
  'GET countries': anyone((context) => listed(context, describedCountries(context))),

  'GET countries/{id}': anyone((context) =>
    describeCountry(context.record(countries, context.params.id), context.language),
  ),

  'GET languages': anyone((context) => {
    const described = context
      .records(languages)
      .all()
      .map((language) => ({
        ...language,
        name: nameOf('language', language.id, context.language),
        original_name: nameOf('language', language.id, language.id),
      }));
    return listed(context, described);
  }),

  'GET dial-codes': anyone((context) =>
    listed(context, dialCodes(context), { search: ['dial_code', 'country_names'] }),
  ),

  'GET /server/flags/{id}': anyone(({ world, params }) => {
    const country = world.records(countries).get(params.id);
    if (!country) throw new Refusal('NotFound');
    return bytes(flag(country.flag), 'image/svg+xml', KEPT);
  }),

  'GET icons': anyone((context) =>
    listed(
      context,
      iconIds.map((id) => ({ id })),
      { search: ['id'] },
    ),
  ),

  'GET /server/icons/{id}': anyone(({ params, search }) => {
    // The id becomes part of a file path below, so only a name from the folder listing gets that
    // far.
    if (!iconIds.includes(params.id)) throw new Refusal('NotFound');
    // The colour comes without its hash: "0e7490" colours the icon #0e7490, while "#0e7490" or
    // "red" doesn't match and leaves the drawing as it is.
    const color = /^[\da-f]{3,8}$/i.exec(search.get('color') ?? '')?.[0];
    const drawing = readFileSync(join(iconFolder, `${params.id}.svg`), 'utf8');
    return bytes(color ? drawing.replace('currentColor', `#${color}`) : drawing, 'image/svg+xml', KEPT);
  }),
};

const describedCountries = ({ records, language }: Context) =>
  records(countries)
    .all()
    .map((country) => describeCountry(country, language));

/** Countries that share a dial code share a record. Filters name it as a number, answers give "+44". */
function dialCodes(context: Context) {
  // Groups stand in the order in which their codes first appear, and none is empty, so
  // `sharing[0]` below always exists and lends its flag to the group.
  const groups = Map.groupBy(describedCountries(context), ({ dial_code }) => dial_code);
  return [...groups].map(([dial_code, sharing]) => ({
    id: dial_code,
    dial_code,
    country_ids: sharing.map(({ id }) => id),
    country_names: sharing.map(({ name }) => name),
    flag_id: sharing[0].id,
  }));
}
